/*
 * Shows squids whose colours are packed into one tile parameter and read through ColorSlots. The
 * first Apply sets the size, the colours and whether there is a single squid; later applies and
 * level changes go to Refresh, which plays a hit for each slot that differs from _currentState.
 * The places of the hits come from FxSpawnOffset, a stack filled by its setter and drawn down by
 * its getter.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Render.Layers.Kinds.Large;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

/// <summary>Shows one squid for each covered cell, or a single large one.</summary>
public sealed class SquidLayerView(ITileLayer layer)
    : BlockerLayerViewBase<SquidLayerRenderer>(layer), IAlwaysApplicableTileView, ITileLayerEffectSpawnOffset
{
    private const float DestroySeconds = 3;

    // Where the next hits show; the last one stays.
    private readonly List<Vector2> _lastDestroyedOffsets = [];
    /// <summary>
    /// The packed colours shown last. Refresh compares against them, and Colors unpacks them for
    /// the renderer.
    /// </summary>
    private int _currentState;
    private int _sizeX;
    private int _sizeY;
    private Coords _mainCellCoords;

    /// <summary>
    /// Reading changes the list: the newest offset is taken and removed unless it is the only one.
    /// After A and B are added, reads give B, A, A.
    /// </summary>
    public Vector2 FxSpawnOffset
    {
        get
        {
            if (_lastDestroyedOffsets.Count == 0)
                return Vector2.Zero;

            Vector2 offset = _lastDestroyedOffsets[^1];
            if (_lastDestroyedOffsets.Count > 1)
                _lastDestroyedOffsets.RemoveAt(_lastDestroyedOffsets.Count - 1);

            return offset;
        }
        set => _lastDestroyedOffsets.Add(value);
    }

    private TileKinds[] Colors =>
        [.. Enumerable.Range(0, SquidTileLayer.SlotCount).Select(slot => (TileKinds)ColorSlots.Get(_currentState, slot))];

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        if (Applied)
        {
            Refresh(tile);
            return;
        }

        // Set before base.Apply, so a Refresh during it would find no change.
        _currentState = tile.GetParam(TileParamEnum.SquidsState);
        _mainCellCoords = coords;
        base.Apply(tile, coords, container, viewsList, isVisible);
        _sizeX = tile.GetParam(TileParamEnum.SizeX);
        _sizeY = tile.GetParam(TileParamEnum.SizeY);
        bool isSingle = tile.GetParam(TileParamEnum.AdjacentHp) > 0;
        Renderer?.Setup(_sizeX, _sizeY, Colors, isSingle);
        // Gives a single squid an offset to fall back on, since the last entry in the list is not
        // removed.
        if (isSingle)
            FxSpawnOffset = SquidTileLayer.ConvertNumIndexToCoordsOffset(0, _sizeX, _sizeY, 1);
    }

    protected override void SetUpRenderer(SquidLayerRenderer renderer) => renderer.Init();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords) => Refresh(tile);

    protected override void PlayAppear(Coords coords)
    {
        // Refresh gets no coordinates, so its hits use the cell stored here or in Apply.
        _mainCellCoords = coords;
        base.PlayAppear(coords);
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } squid)
            return;

        // At the end of the game the effect is skipped, but the squid's own animation below still
        // plays.
        if (!animParams.HasFlag(TileLayerViewAnimParams.EndGame))
        {
            // The skin is the shorter side: a 2 by 3 squid uses 2.
            var look = new FxOptionalParameters { skin = Math.Min(_sizeX, _sizeY) };
            FxRenderer.SpawnConfigurableEffectWithCustomParameters(MiddleFrom(coords), FxType.SquidDestroy, look, DestroySeconds);
        }

        squid.PlayDestroy();
    }

    private void Refresh(Tile tile)
    {
        int before = _currentState;
        int state = tile.GetParam(TileParamEnum.SquidsState);
        // When the stored state is 0, the new state is not even stored.
        if (before == 0 || state == before)
            return;

        _currentState = state;
        for (int slot = 0; slot < SquidTileLayer.SlotCount; slot++)
        {
            if (ColorSlots.Get(before, slot) == ColorSlots.Get(state, slot))
                continue;

            Renderer?.SetVisibleDamageAt(slot);
            // Each changed slot reads one offset, so two changed slots use the two newest, the
            // last added first.
            FxRenderer.PlaySquidHit(_mainCellCoords, FxSpawnOffset, releaseTime: 1);
            Renderer?.PlayDamageReactionTo();
        }

        Renderer?.SetColor(Colors);
    }
}
