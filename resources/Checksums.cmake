# Writes the checksums of the drawing code to OUTPUT. The art cache tells by them which of its entries still hold.
set(shared "")
set(features "")
foreach(file IN LISTS FILES)
    file(MD5 ${file} sum)
    if(file MATCHES "/resources(/features/.*)")
        string(APPEND features "    {\"${CMAKE_MATCH_1}\", \"${sum}\"},\n")
    else()
        string(APPEND shared ${sum})
    endif()
endforeach()
string(MD5 shared "${shared}")
file(WRITE ${OUTPUT} "const std::string_view sharedCode = \"${shared}\";\n"
                     "const std::map<std::string_view, std::string_view> featureCode = {\n${features}};\n")
