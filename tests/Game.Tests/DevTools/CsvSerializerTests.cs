/*
 * Takes rows through CSVSerializer, from objects to text and back, with one converter for each
 * kind of cell the Row class needs. The text starts with a line of cell types and a line of
 * property names, and the records follow. Parse errors are read from the stage.
 */
using Engine.Testing;
using Tilewind.DevTools.Csv;
using Tilewind.Formats.Wire;

namespace Tilewind.Tests.DevTools;

public sealed class CsvSerializerTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly CSVSerializer _csv = new(new BoolCSVType(), new NumberCSVType(), new StringCSVType(), new ObjectCSVType());

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Records_are_written_with_the_editor_name_last_and_read_back_without_it()
    {
        string text = _csv.Serialize([new Row { EditorItemName = "first", Flag = true, Count = 5, Name = "abc", Ids = [1, 2] }]);

        // EditorItemName has no Field number and goes last; the flag is written as 1.
        Assert.Equal("Bool;Number;String;Object;String;\nFlag;Count;Name;Ids;EditorItemName;\n1;5;abc;[1,2];first;\n", text);
        Assert.Equivalent(
            new Row { Flag = true, Count = 5, Name = "abc", Ids = [1, 2] }, Assert.Single(_csv.Deserialize<Row>(text)));
    }

    [Fact]
    public void A_bad_cell_ends_the_reading_and_keeps_the_rows_before_it()
    {
        // The type line is empty here. The blank line is skipped, the lone separator makes a row
        // with a count of 0, and "many" stops the reading before 4.
        List<Row> rows = _csv.Deserialize<Row>("\nCount;\n1;\n\n;\nmany;\n4;\n");

        Assert.Equal([1, 0], rows.Select(static row => row.Count));
        Assert.Contains("Can't parse many to type: Int32", Assert.Single(_stage.Errors));
        _stage.ForgetErrors();
    }

    private sealed class Row
    {
        public string? EditorItemName { get; set; }

        [Field(1)] public bool Flag { get; set; }

        [Field(2)] public int Count { get; set; }

        [Field(3)] public string? Name { get; set; }

        [Field(4)] public List<int>? Ids { get; set; }
    }
}
