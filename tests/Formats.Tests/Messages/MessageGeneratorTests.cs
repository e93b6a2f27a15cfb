/*
 * Compiles small classes in memory, runs MessageGenerator on them and compares the texts of its
 * diagnostics with the expected one. Exactly one diagnostic must come back, so reporting the same
 * mistake twice fails as well.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Tilewind.Formats.Generators.Messages;

namespace Tilewind.Formats.Tests.Messages;

public class MessageGeneratorTests
{
    /// <summary>
    /// The error starts with the class, and with the member where one is to blame. In the first row
    /// X takes field 1 before Y, so Y is named; in the second the sub-type B holds field 2, so the
    /// member X is named.
    /// </summary>
    public static TheoryData<string, string> BadClasses => new()
    {
        {
            "[Message] partial class A { [Field(1)] public int X { get; set; } [Field(1)] public int Y { get; set; } }",
            "A.Y: field 1 already belongs to X"
        },
        {
            "[Message, SubType(2, typeof(B))] partial class A { [Field(2)] public int X { get; set; } } "
            + "[Message] partial class B : A;",
            "A.X: field 2 already belongs to B"
        },
        { "[Message] partial class A { [Field(0)] public int X { get; set; } }", "A.X: protobuf has no field 0" },
        {
            "[Message] partial class A { [Field(1)] public System.DateTime X { get; set; } }",
            "A.X: System.DateTime has no protobuf form"
        },
        {
            "[Message] partial class A { [Field(1), Pairs] public int X { get; set; } }",
            "A.X: only a dictionary can have [Pairs]"
        },
        { "[Message] partial class A { [Field(1)] public int X { get; } }", "A.X: a reader must be able to set it" },
        { "[Message] partial class A(int x) { public int X => x; }", "A: a reader needs a constructor without parameters" },
        {
            "[Message, SubType(2, typeof(B))] partial class A; [Message] partial class B;",
            "A: B on field 2 is no message that derives from A"
        },
        { "[KnownTypes(typeof(int), typeof(int))] partial class A : TypeModel;", "A: int is listed twice" },
        { "[KnownTypes(typeof(System.Uri))] partial class A : TypeModel;", "A: System.Uri has no protobuf form" },
    };

    [Theory]
    [MemberData(nameof(BadClasses))]
    public void Bad_class_is_a_compiler_error_that_says_why(string source, string error)
    {
        // The runtime host lists here the assemblies it can load, joined by the path separator of
        // the platform. The source needs them to resolve System types and the attributes of
        // Tilewind.Formats.Wire.
        string[] assemblies = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        var compilation = CSharpCompilation.Create(
            "Test",
            [CSharpSyntaxTree.ParseText("using Tilewind.Formats.Wire; " + source)],
            assemblies.Select(path => MetadataReference.CreateFromFile(path)));

        GeneratorDriverRunResult result = CSharpGeneratorDriver.Create(new MessageGenerator())
            .RunGenerators(compilation)
            .GetRunResult();

        // These are the generator's own diagnostics; errors of the C# compiler are not among them.
        Assert.Equal([error], result.Diagnostics.Select(diagnostic => diagnostic.GetMessage()));
    }
}
