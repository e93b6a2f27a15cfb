/*
 * Registers what a level's board is drawn with: a factory that makes a view for a tile layer, the
 * list of tile layers, one PendingCounts object and the list of cell layers. OnRegisterContext
 * makes these registrations after those of the base class. It gets the tile layers from
 * ListTileLayers, which starts with the layers that have a class of their own and then adds a
 * PlainTileLayer for states in TileCatalog that none of them covers.
 */
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Cells.Layers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Kinds;
using Tilewind.Match3.Render.Layers.Kinds.Blockers;
using Tilewind.Match3.Render.Layers.Kinds.Creatures;
using Tilewind.Match3.Render.Layers.Kinds.Large;
using Tilewind.Match3.Render.Layers.Kinds.Specials;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Levels;

/// <summary>The services of one played level, with the layers that its cells and tiles are drawn in.</summary>
public class Match3LevelContext : EngineContext
{
    public Match3LevelContext()
        : base(copyResolvers: true)
    {
    }

    protected override void OnRegisterContext()
    {
        base.OnRegisterContext();
        RegisterType<ITileLayerView, ITileLayer>(static layer => TileLayerViewFactory.Create(layer!));
        // The key is the plain List type although the object is a ContextedList, so consumers have
        // to ask for List<ITileLayer>. The same holds for the cell layers below.
        RegisterInstance<List<ITileLayer>>(ListTileLayers());
        // The context and TntCellLayer get this same instance, so whoever resolves PendingCounts
        // works on the object that the layer holds. It is created before the cell layers because
        // one of their constructors takes it.
        PendingCounts pendingCounts = new();
        RegisterInstance(pendingCounts);
        RegisterInstance<List<ICellLayer>>(new ContextedList<ICellLayer>
        {
            new NormalCellLayer(),
            new WallLeftCellLayer(),
            new WallTopCellLayer(),
            new WallRightCellLayer(),
            new WallBottomCellLayer(),
            new BackgroundOneCellLayer(),
            new BackgroundDoubleCellLayer(),
            new DespawnerCellLayer(),
            new IvyCellLayer(),
            new TntCellLayer(pendingCounts),
            new PetalCellLayer(),
            new WaterCellLayer(),
            new FlagEndCellLayer(),
        });
    }

    /// <summary>
    /// The order matters in one respect: the specific layers must be in the list before the
    /// catalogue is walked, or their states would get plain layers as well.
    /// </summary>
    private static ContextedList<ITileLayer> ListTileLayers()
    {
        ContextedList<ITileLayer> layers =
        [
            new NormalTileLayer(),
            new HorizontalBreakerTileLayer(),
            new VerticalBreakerTileLayer(),
            new BombTileLayer(),
            new ColorBombTileLayer(),
            new StickerTileLayer(),
            new FrameTileLayer(),
            new DropItemTileLayer(),
            new LitterItemTileLayer(),
            new ChainItemTileLayer(),
            new BlinkingTileLayer(),
            new PinataTileLayer(),
            new AnimalTileLayer(),
            new IceCubeTileLayer(),
            new SandTileLayer(),
            new ColorCrateTileLayer(),
            new WatermelonTileLayer(),
            new VaseTileLayer(),
            new MoneyBagTileLayer(),
            new PenguinTileLayer(),
            new EggTileLayer(),
            new BirdTileLayer(),
            new SheepTileLayer(),
            new BananaTileLayer(),
            new MonkeyTileLayer(),
            new SkunkTileLayer(),
            new GameEventLabelTileLayer(),
            new HenTileLayer(),
            new ChickenTileLayer(),
            new HiveTileLayer(),
            new BeeTileLayer(),
            new MoleTileLayer(),
            new SquidTileLayer(),
            new ZozaHatLabelTileLayer(),
            new ToadTileLayer(),
            new MagicHatTileLayer(),
            new PropellerTileLayer(),
            new BowlingTileLayer(),
            new BushTileLayer(),
            new SodaTileLayer(),
            new SafeTileLayer(),
            new FlowerPotTileLayer(),
            new IceBarTileLayer(),
            new DynamiteBoxTileLayer(),
            new GiantPinataTileLayer(),
            new MetalBarTileLayer(),
            new ShelfTileLayer(),
            new JellyFishTileLayer(),
            new GoldenScarabTileLayer(),
            new GondolaTileLayer(),
            new TukTukTileLayer(),
            new FireWorksTileLayer(),
            new SlotMachineTileLayer(),
            new BigMonkeyTileLayer(),
        ];

        // The search covers the list as it grows, including the layers added by this loop. If
        // three tiles map to one state that no layer has yet, the first adds a layer and the other
        // two find it.
        foreach (TileDefinition tile in TileCatalog.All)
        {
            TileLayerState state = tile.Speciality.ToLayerState();
            if (!layers.Exists(layer => layer.State == state))
                layers.Add(new PlainTileLayer(state));
        }

        return layers;
    }
}
