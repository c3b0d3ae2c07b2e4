/*
 * Turns the text of a .proto file into plain nested dictionaries. Read first bounds the nesting
 * with CheckLevels, then lets FileDescriptorSet parse the text, and walks the resulting
 * descriptors with AddEnums and AddMessages, which fill one shared dictionary. A message becomes a
 * dictionary with "isMap" and "fields", an enumeration a dictionary from value name to number.
 * Keys are full names without a leading dot, the same form that Describe gives to a field's
 * "type", so a field's type can be looked up directly.
 */
using System.Text.RegularExpressions;
using Google.Protobuf.Reflection;

namespace Motor.Lua;

/// <summary>Reads the text of a .proto file for pb.lua: its messages and enumerations by full name.</summary>
static partial class ProtoFile
{
    const int MostLevels = 100;

    public static Dictionary<string, object> Read(string text)
    {
        CheckLevels(text);
        var set = new FileDescriptorSet();
        set.Add("messages.proto", includeInOutput: true, new StringReader(text));
        set.Process();
        // Only errors stop the reading, and the first one is reported; warnings pass.
        if (set.GetErrors().FirstOrDefault(error => error.IsError) is { } error)
            throw new FormatException($"line {error.LineNumber}: {error.Message}");

        // The set can also hold imported files. Only the one added with includeInOutput is
        // described, so imported types get no entry here.
        var file = set.Files.First(file => file.IncludeInOutput);
        var prefix = file.Package.Length == 0 ? "" : file.Package + ".";
        var types = new Dictionary<string, object>();
        AddEnums(types, prefix, file.EnumTypes);
        AddMessages(types, prefix, file.MessageTypes, isProto3: file.Syntax == "proto3");
        return types;
    }

    // Whoever parses it calls himself for each level, and nobody could catch the end of the stack.
    static void CheckLevels(string text)
    {
        var level = 0;
        foreach (var brace in Braces().EnumerateMatches(text))
        {
            // A quoted text or a comment matches as a whole and starts with a quote or a slash, so
            // braces inside it count 0. Level 100 still passes, 101 throws.
            level += text[brace.Index] switch { '{' => 1, '}' => -1, _ => 0 };
            if (level > MostLevels)
                throw new FormatException($"its messages lie on more than {MostLevels} levels");
        }
    }

    // Texts and comments are passed over.
    [GeneratedRegex("""[{}]|"(\\.|[^"\\\n])*"|'(\\.|[^'\\\n])*'|//.*|/\*[\s\S]*?\*/""")]
    private static partial Regex Braces();

    static void AddMessages(Dictionary<string, object> types, string prefix, IEnumerable<DescriptorProto> messages, bool isProto3)
    {
        foreach (var message in messages)
        {
            var name = prefix + message.Name;
            // A map field is parsed as a list of generated entry messages, marked by this option.
            // Their key and value are described by proto3 rules even in a proto2 file, so they
            // come out neither optional nor needed.
            var isMap = message.Options?.MapEntry == true;
            types[name] = new Dictionary<string, object>
            {
                ["isMap"] = isMap,
                ["fields"] = message.Fields.OrderBy(field => field.Number).Select(field => Describe(field, isProto3 || isMap)).ToList(),
            };
            // Nested types carry the outer name: N inside M of package a becomes "a.M.N".
            AddEnums(types, name + ".", message.EnumTypes);
            AddMessages(types, name + ".", message.NestedTypes, isProto3);
        }
    }

    static void AddEnums(Dictionary<string, object> types, string prefix, IEnumerable<EnumDescriptorProto> enums)
    {
        foreach (var type in enums)
            types[prefix + type.Name] = type.Values.ToDictionary(value => value.Name, value => value.Number);
    }

    static Dictionary<string, object> Describe(FieldDescriptorProto field, bool isProto3)
    {
        var isList = field.label == FieldDescriptorProto.Label.LabelRepeated;
        // A plain proto3 field is neither optional nor needed. In proto2 the label decides:
        // "optional" sets isOptional, "required" leaves only isNeeded.
        var isOptional = field.Proto3Optional || field.ShouldSerializeOneofIndex() || (!isProto3 && field.label == FieldDescriptorProto.Label.LabelOptional);
        // The kind is the enum name without its prefix, so TypeInt32 gives "int32". A packed
        // option that is written out wins over the default of the syntax.
        return new Dictionary<string, object>
        {
            ["name"] = field.Name,
            ["number"] = field.Number,
            ["kind"] = field.type.ToString()["Type".Length..].ToLowerInvariant(),
            ["type"] = (field.TypeName ?? "").TrimStart('.'),
            ["isList"] = isList,
            ["isOptional"] = isOptional,
            ["isNeeded"] = !isProto3 && !isList && !isOptional,
            ["isPacked"] = field.Options?.ShouldSerializePacked() == true ? field.Options.Packed : isProto3,
        };
    }
}
