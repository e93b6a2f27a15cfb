/*
 * Runs TableGenerator in memory over two schema texts and checks that a faulty schema is reported
 * with its path, line, column and reason. Each case supplies lives.fbs, while boosters.fbs stays
 * the same and refers to table A, so names are looked up across files.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;
using Tilewind.Formats.Generators.Tables;

namespace Tilewind.Formats.Tests.Tables;

public sealed class SchemaErrorTests
{
    /// <summary>
    /// Places count from 1. A missing ';' is reported at the token found in its stead, here 'y' on
    /// the next line, and an early end of the file just behind the last character: '  x:int;' has
    /// 8, so column 9.
    /// </summary>
    [Theory]
    [InlineData("table A {\n  x:int;\n  y:flaot;\n}", "lives.fbs(3,3): There is no type 'flaot' for 'y'")]
    [InlineData("table A {\n  x:int\n  y:int;\n}", "lives.fbs(3,3): Expected ';', not 'y'")]
    [InlineData(
        "table A {\n  x:[bool];\n}",
        "lives.fbs(2,3): 'x' cannot be a list of bool, only of tables, string, int or float")]
    [InlineData(
        "table A {\n  x:int (kye);\n}",
        "lives.fbs(2,10): A field cannot be 'kye', only key, apart, deprecated, text, sprite, level or row_of")]
    [InlineData("table A {\n  x:int;", "lives.fbs(2,9): Expected the name of a field or '}', not the end of the file")]
    [InlineData("table A {\n  x:string (row_of: \"C\");\n}", "lives.fbs(2,3): 'x' cannot name a row of 'C'")]
    [InlineData(
        "table A {\n  x:int;\n  uid:string (key);\n}",
        "lives.fbs(3,3): The key 'uid' has to be the first field and a string")]
    [InlineData("table A {\n  level_uid:int;\n  levelUid:int;\n}", "lives.fbs(3,3): There are two fields 'LevelUid'")]
    [InlineData("table A (config) {\n  x:int;\n}", "lives.fbs(1,7): 'A' is a config and needs a key")]
    [InlineData("// Lives.\ntable B {\n}", "lives.fbs(2,7): There are two tables 'B'")]
    [InlineData("tabel A {\n}", "lives.fbs(1,1): Expected a table, not 'tabel'")]
    public void Error_names_its_place_in_the_schema(string schema, string expected)
    {
        // boosters.fbs already declares B, which makes the second 'table B' a duplicate although
        // lives.fbs has just one.
        GeneratorDriver driver = CSharpGeneratorDriver
            .Create(new TableGenerator())
            .AddAdditionalTexts([new SchemaText("boosters.fbs", "table B {\n  a:A;\n}"), new SchemaText("lives.fbs", schema)]);

        GeneratorDriverRunResult result = driver.RunGenerators(CSharpCompilation.Create("Tables")).GetRunResult();

        // Looks for one message among all, since a single mistake may bring further errors, such
        // as a missing A for boosters.fbs.
        Assert.Contains(expected, result.Diagnostics.Select(Describe));
    }

    private static string Describe(Diagnostic error)
    {
        FileLinePositionSpan place = error.Location.GetLineSpan();
        return $"{place.Path}({place.StartLinePosition.Line + 1},{place.StartLinePosition.Character + 1}): {error.GetMessage()}";
    }

    private sealed class SchemaText(string path, string text) : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
