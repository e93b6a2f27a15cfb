using System.Text.Json.Serialization;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    // By the number of the palette stage.
    [JsonInclude]
    private StageCellBg[] _boardCellBackground = [];

    /// <summary>The floor under a cell: the event's own on a side map, else in the colours of the level.</summary>
    public Sprite? GetCellBackgroundSprite(Coords coordinates)
    {
        // Lighter and darker ones alternate.
        int index = (coordinates.X + coordinates.Y) & 1;

        if (_screensBuilder?.CurrentScreenType == ScreenType.SideMapLevelScreen)
        {
            GameEventBase? gameEvent = _gameEventManager?.GetCurrentSideMapEvent();
            if (_gameEventResourceManager?.GetSettings(gameEvent?.Uid)?.CellBgs is { } cellBgs && index < cellBgs.Length)
                return cellBgs[index];

            EngineLog.Error("No checkmate normal sprites for event");
        }

        if (_boardCellBackground.Length > 0)
        {
            Stage stage = _levelHolder?.level?.GetPaletteStage() ?? Stage.Good;
            return _boardCellBackground[(int)stage].CheckmateNormalSprites[index];
        }

        EngineLog.Error("No checkmate normal sprites found");
        return null;
    }
}
