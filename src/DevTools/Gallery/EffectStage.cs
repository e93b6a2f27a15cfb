/*
 * Plays single match-3 effects on a ready BoardStage, so that a caller needs only coordinates and
 * a type. Break and Show first hide the tile view in the cell, if there is one, then spawn through
 * the shared FxRenderer.
 */
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.DevTools.Gallery;

/// <summary>A full board on which effects are played one by one.</summary>
internal sealed class EffectStage(BoardStage board)
{
    public BoardStage Board => board;

    /// <summary>
    /// Fetched once while the stage is constructed, so the board must already provide it; Grid is
    /// read anew at each access.
    /// </summary>
    public FxRenderer Fx { get; } = board.Get<FxRenderer>();

    public Grid Grid => board.GameController.Grid!;

    public void Break(Coords coords, TileKinds kind)
    {
        board.Get<TileController>().GetTileViewByCoord(coords)?.Hide();
        Fx.SpawnRemoveTile(coords, kind);
    }

    /// <summary>Shows an effect on an empty cell, with one of its skins.</summary>
    public void Show(Coords coords, FxType fxType, int skin)
    {
        board.Get<TileController>().GetTileViewByCoord(coords)?.Hide();
        var parameters = new FxOptionalParameters { skin = skin };
        Fx.SpawnConfigurableEffectWithCustomParameters(coords, fxType, parameters, releaseTime: 2);
    }

    /// <summary>
    /// The burst at the target is passed as a callback, so the flight decides when it is spawned.
    /// </summary>
    public void Launch(Coords source, Coords target) => Fx.SpawnFireWorksFlight(
        source.ToEngineVector2(),
        target.ToEngineVector2(),
        1.4f,
        board.Get<M3Settings>().GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!,
        onLaunched: null,
        () => Fx.SpawnFireWorksDestroy(target.ToEngineVector2()));
}
