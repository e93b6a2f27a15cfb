using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.BoardObjects;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.DevTools.Gallery;

/// <summary>A full board on which effects are played one by one.</summary>
internal sealed record EffectStage(
    FxRenderer Fx, Grid Grid, TileController Tiles, M3Settings Settings, RendererContainers Containers)
{
    /// <summary>The side of a cell.</summary>
    public const float Side = 112;

    public static readonly Coords Middle = new(4, 4);

    public TileView ViewAt(Coords coords) => (TileView)Tiles.GetExistingTileView(Grid.GetCell(coords)!.Tile!.Id)!;

    public void Hide(params Coords[] cells) => Array.ForEach(cells, coords => ViewAt(coords).Hide());

    public void Break(Coords coords, TileKinds kind)
    {
        Hide(coords);
        Fx.SpawnRemoveTile(coords, kind);
    }

    public void Strike(TileKinds kind)
    {
        Cell ball = Grid.GetCell(Middle)!;
        List<CellWithTileKinds> cells =
            [.. Grid.Cells.Where(cell => cell.Tile?.Kind == kind).Select(cell => new CellWithTileKinds(cell, kind))];
        Fx.SpawnLightningBoltsChain(ball, [(kind, cells)], 1.2f, 0.8f, coords => Fx.StartShake(coords, 1.2f));
    }

    public void Fly(int index, Coords source, Coords target)
    {
        Hide(source);
        Fx.SpawnPropellerFlight(
            new PropellerFlight(source, target, Duration: 1.3f, new TrajectoryMultiplierDeterminer(Grid)) { ComboIndex = index },
            onLaunched: null,
            () => Fx.SpawnPropellerDestroy(target.ToEngineVector2()));
    }

    public void Combine()
    {
        Coords propeller = new(2, 2);
        Coords bomb = new(3, 2);
        Fx.LaunchPreSwapInitiatedEffect(propeller, bomb, ViewAt(propeller), ViewAt(bomb));
        Hide(propeller, bomb);
        Coords target = new(7, 7);
        Tweens.Delay(0.6, () => Fx.StartFlightForPropellerCombo(
            new PropellerComboFlight(bomb, propeller, target, TargetTileId: 0, new TrajectoryMultiplierDeterminer(Grid)),
            onLaunched: null,
            () => Fx.SpawnBomb(Grid, target, 2, TileKinds.Blue, withShake: true, time: 1)));
    }

    public void Launch(Coords source, Coords target) => Fx.SpawnFireWorksFlight(
        source.ToEngineVector2(),
        target.ToEngineVector2(),
        1.4f,
        Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!,
        onLaunched: null,
        () => Fx.SpawnFireWorksDestroy(target.ToEngineVector2()));

    /// <summary>As the line breakers of a move do.</summary>
    public void Shoot()
    {
        foreach ((FxType fxType, Vector2 direction) in new[]
        {
            (FxType.LineBreaker, Vector2.UnitX), (FxType.LineBreaker, -Vector2.UnitX), (FxType.LineBreaker, Vector2.UnitY),
            (FxType.LineBreaker, -Vector2.UnitY), (FxType.HorizontalBooster, Vector2.UnitX),
        })
        {
            var effect = Containers.SpawnFx<IMoverEffect>(fxType)!;
            effect.Init(direction, color: 0);
            Transform view = ((Component)effect).Transform;
            float row = fxType == FxType.LineBreaker ? 4.5f : 1.5f;
            view.LocalPosition = new Vector3(fxType == FxType.LineBreaker ? 4.5f : 0, row, 0) * Side;
            view.LocalMoveBy(new Vector3(direction * Side * 9, 0), 0.7)
                .WithEase(Ease.InQuad)
                .WhenDone(() => Fx.ReleaseFx(view.SceneObject));
        }
    }
}
