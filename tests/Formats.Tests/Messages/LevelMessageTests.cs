/*
 * Pins the bytes of level messages written through Proto, reads a form that differs from the
 * written one, and checks the keys that LevelSerializer gives to types. WrittenForms holds
 * hexadecimal text without spaces.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

public class LevelMessageTests
{
    public static TheoryData<string, PBLevel> WrittenForms => new()
    {
        { "", new PBLevel() },
        { "10FFFFFFFFFFFFFFFFFF01", new PBLevel { LitterSkin = -1 } },
        { "18001805", new PBLevel { TileSkinMap = [0, 5] } },
        { "0A020A00", new PBLevel { Grid = new PBGrid { Cells = [new PBCell()] } } },
        {
            "0A0C0A061A04080110020A020801207F",
            new PBLevel
            {
                Grid = new PBGrid
                {
                    Cells = [new PBCell { Tile = new PBTile { Asset = 1, Kind = 2 } }, new PBCell { X = 1 }],
                },
                UsedKindsTypes = 127,
            }
        },
    };

    [Theory]
    [MemberData(nameof(WrittenForms))]
    public void LevelIsWrittenAs(string bytes, PBLevel level) =>
        Assert.Equal(bytes, Convert.ToHexString(Proto.Serialize(level)));

    [Fact]
    public void ReaderTakesPackedNumbersUnknownFieldsAndScatteredCells()
    {
        // Field 1 holds 13 bytes: a cell with 7 in field 20 and X = 1, an empty field 2, then a
        // cell with Y = 1. Field 3 packs 0 and 5 into one value of two bytes.
        byte[] bytes = Convert.FromHexString("0A0D" + "0A05A001070801" + "1200" + "0A021001" + "1A020005");

        var level = Proto.Deserialize<PBLevel>(bytes);

        Assert.Equal([0, 5], level.TileSkinMap);
        Assert.Equal([(1, 0), (0, 1)], level.Grid!.Cells!.Select(cell => (cell.X, cell.Y)));
    }

    /// <summary>
    /// The model has no int, which GetKeyImpl reports as -1.
    /// </summary>
    [Fact]
    public void KeysAreThoseOfTheLevelModel() =>
        Assert.Equal([0, 6, 9, -1], new[] { typeof(PBCell), typeof(PBLevel), typeof(PBTileParam), typeof(int) }.Select(new LevelSerializer().GetKeyImpl));
}
