/*
 * Gathers text ids from two places: the labels of built templates, and the compiled code of an
 * assembly, which is read but not run. For the code, InCode hands each method body to Collect,
 * which decodes it instruction by instruction and remembers strings that look like ids until a
 * statement ends. When a call to one of the known text methods comes, the remembered strings count
 * as used. The same id may be found several times.
 */
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Engine.Templating;
using Tilewind.ContentBuilder.Building;
using Tilewind.Ui.Localization;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>
/// Finds the ids of texts that the game asks for: on the labels of its templates, and written in calls for a text.
/// </summary>
public static partial class UsedTexts
{
    /// <summary>
    /// Calls are matched by name alone, whatever type declares the method.
    /// </summary>
    private static readonly HashSet<string> s_calls = new(StringComparer.OrdinalIgnoreCase)
    {
        nameof(LocalizationManager.GetLocalizedText),
        nameof(LocalizationManager.GetLocalizedTextWithArgs),
        nameof(LocalizedTextPro.SetTextId),
    };

    /// <summary>
    /// Keyed by the unsigned value, as codes of two bytes are negative as a short: ceq is 0xFE01,
    /// which is the key 65025 that Collect puts together from the prefix 0xFE and the byte 0x01.
    /// </summary>
    private static readonly Dictionary<int, OpCode> s_codes = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => (int)(ushort)code.Value);

    /// <summary>Builds every template, which also shows whether that works.</summary>
    public static IReadOnlyList<string> InTemplates() => TemplateLoop.Collect(
        from name in Templates.Names
        from label in Templates.Get(name)!.GetAllInChildren<LocalizedTextPro>(includeInactive: true)
        where LooksLikeId().IsMatch(label.TextId)
        select label.TextId);

    public static IEnumerable<string> InCode(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        MetadataReader names = file.GetMetadataReader();
        var found = new List<string>();
        foreach (MethodDefinitionHandle handle in names.MethodDefinitions)
        {
            // An address of 0 means that the method has no body here, as for an abstract one.
            int body = names.GetMethodDefinition(handle).RelativeVirtualAddress;
            if (body != 0)
                Collect(names, file.GetMethodBody(body).GetILReader(), found);
        }

        return found;
    }

    /// <summary>The ids stand among the arguments, so they were loaded since the last statement ended.</summary>
    private static void Collect(MetadataReader names, BlobReader code, List<string> found)
    {
        // Branches do not clear this list. If an argument is either "SHOP_OPEN" or "SHOP_CLOSED"
        // by a condition, both are loaded ahead of the call, and both are found.
        var loaded = new List<string>();
        while (code.RemainingBytes > 0)
        {
            int value = code.ReadByte();
            OpCode operation = s_codes[value == 0xFE ? 0xFE00 | code.ReadByte() : value];
            if (operation == OpCodes.Ldstr)
            {
                // The operand is a token with its table in the top byte and the place in the
                // string heap in the lower 24 bits: 0x70000001 leads to 1.
                string text = names.GetUserString(MetadataTokens.UserStringHandle(code.ReadInt32() & 0xFFFFFF));
                if (LooksLikeId().IsMatch(text))
                    loaded.Add(text);

                continue;
            }

            bool endsStatement = EndsStatement(operation);
            if (operation.OperandType == OperandType.InlineMethod)
            {
                (string name, bool isVoid) = Describe(names, MetadataTokens.EntityHandle(code.ReadInt32()));
                if (s_calls.Contains(name))
                    found.AddRange(loaded);

                // Strings outlive a call that returns a value, since that value may itself be an
                // argument of the text call.
                endsStatement = isVoid || s_calls.Contains(name);
            }
            else
            {
                Skip(operation.OperandType, ref code);
            }

            if (endsStatement)
                loaded.Clear();
        }
    }

    /// <summary>
    /// Whether the operation ends a statement. Storing a local does not, because it may be an argument of the call.
    /// </summary>
    private static bool EndsStatement(OpCode operation) =>
        operation == OpCodes.Pop || operation == OpCodes.Ret || operation == OpCodes.Stfld || operation == OpCodes.Stsfld;

    private static (string Name, bool IsVoid) Describe(MetadataReader names, EntityHandle method)
    {
        if (method.Kind == HandleKind.MethodDefinition)
        {
            MethodDefinition own = names.GetMethodDefinition((MethodDefinitionHandle)method);
            return (names.GetString(own.Name), IsVoid(names, own.Signature));
        }

        // A call of a generic method with its type arguments comes as a method specification. It
        // counts neither as a text call nor as the end of a statement.
        if (method.Kind != HandleKind.MemberReference)
            return ("", false);

        MemberReference other = names.GetMemberReference((MemberReferenceHandle)method);
        return (names.GetString(other.Name), IsVoid(names, other.Signature));
    }

    private static bool IsVoid(MetadataReader names, BlobHandle signature)
    {
        // The parts must be read in the order in which they are stored: the header, the number of
        // type parameters if generic, the number of parameters, and then the return type.
        BlobReader reader = names.GetBlobReader(signature);
        if (reader.ReadSignatureHeader().IsGeneric)
            reader.ReadCompressedInteger();

        reader.ReadCompressedInteger();
        return reader.ReadSignatureTypeCode() == SignatureTypeCode.Void;
    }

    private static void Skip(OperandType operand, ref BlobReader code)
    {
        // A switch stores the number of its targets and then 4 bytes for each, so with 3 targets
        // this reads the number and skips 12 more bytes. A wrong length would make Collect take
        // operands for instructions.
        int length = operand switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => code.ReadInt32() * 4,
            _ => 4,
        };
        code.Offset += length;
    }

    /// <summary>
    /// Needs capitals or digits in at least two groups joined by underscores: "SHOP_TITLE" matches,
    /// but "SHOP" and "Shop_Title" do not, so such ids go unchecked.
    /// </summary>
    [GeneratedRegex("^[A-Z][A-Z0-9]*(_[A-Z0-9]+)+$")]
    private static partial Regex LooksLikeId();
}
