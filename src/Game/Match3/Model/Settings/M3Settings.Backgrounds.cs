using System.Text.Json.Serialization;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    // By the number of the palette stage.
    [JsonInclude]
    private StageCellBg[] _boardCellBackground = [];

    /// <summary>The floor under a cell in the colours of a level; lighter and darker ones alternate.</summary>
    public Sprite? GetCellBackgroundSprite(Coords coordinates, Stage paletteStage)
    {
        if (_boardCellBackground.Length > 0)
            return _boardCellBackground[(int)paletteStage].CheckmateNormalSprites[CheckerIndex(coordinates)];

        EngineLog.Error("No checkmate normal sprites found");
        return null;
    }

    private static int CheckerIndex(Coords coordinates) => (coordinates.X + coordinates.Y) & 1;
}
