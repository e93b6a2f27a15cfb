using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Containers;

/// <summary>The layers of the board's view, and the pools of everything that lies on them.</summary>
public sealed partial class RendererContainers : IContextInitializable, IContextReleasable
{
    private static readonly ContainerType[] s_overlays =
        [ContainerType.OverlayFx0, ContainerType.OverlayFx1, ContainerType.OverlayFx2];

    private readonly Dictionary<ContainerType, Transform?> _containersDict = [];
    private TilesResources? _tilesResources;
    private IMatch3SharedResourceProvider? _match3ResourceProvider;
    private IConfig? _config;
    private IMatch3ResourceHelper? _match3ResourceHelper;
    private SpawnerSettingsManager? _spawnerSettingsManager;
    private IOverlaysRenderer? _overlaysRenderer;
    private Transform? _mainContainer;
    private UiRect? _tilesContainer;
    private UiRect? _formingBoostsContainer;

    public UiRect? FloorsOverlay { get; private set; }

    public UiRect? TilesOverlay { get; private set; }

    public GoPool? TilesViewPool { get; private set; }

    public UiRect? FloorsContainer { get; private set; }

    public static void LeftBottomAlignment(UiRect? rectangle, Vector2 size, Vector2 offset)
    {
        if (rectangle is null)
            return;

        rectangle.AnchorMin = rectangle.AnchorMax = rectangle.Pivot = Vector2.Zero;
        rectangle.SizeDelta = size;
        rectangle.AnchoredPosition = offset;
    }

    /// <summary>Lifts everything that an object draws by a number of the drawing order.</summary>
    public static void ApplySorting(int sortingValue, SceneObject instance)
    {
        foreach (UiCanvas canvas in instance.GetAllInChildren<UiCanvas>(includeInactive: true))
        {
            canvas.OverridesOrder = true;
            canvas.Order += sortingValue;
        }

        // Parts of the interface follow their canvas.
        foreach (Drawable drawable in instance.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (!drawable.FollowsCanvasOrder)
                drawable.Order += sortingValue;
        }
    }

    public void InitializeByContext(IContext context)
    {
        _overlaysRenderer = context.Resolve<IOverlaysRenderer>();
        if (_containersDict.Count == 0)
        {
            foreach (ContainerType overlay in s_overlays)
                _containersDict[overlay] = _overlaysRenderer.GetOverlayLayer(overlay);
        }

        _config = context.Resolve<IConfig>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
        _tilesResources = context.Resolve<TilesResources>();
        _match3ResourceProvider = context.Resolve<IMatch3SharedResourceProvider>();
        _match3ResourceHelper = context.Resolve<IMatch3ResourceHelper>();
        _mainContainer = context.Resolve<IGridController>().Transform;
        FloorsContainer = InitAndGetContainer(ContainerType.Floors);
        FloorsOverlay = InitAndGetContainer(ContainerType.FloorsOverlay);
        TilesOverlay = InitAndGetContainer(ContainerType.TilesOverlay);
        _tilesContainer = InitAndGetContainer(ContainerType.Tiles);
        _formingBoostsContainer = InitAndGetContainer(ContainerType.FormingBoosts);
    }

    public void ReleaseByContext(IContext context)
    {
        ForceReleaseAllSpawned();
        _mainContainer?.SceneObject.OrNull()?.Destroy();
        _containersDict.Clear();
    }

    /// <summary>The board's child of that name, or null.</summary>
    public UiRect? InitAndGetContainer(ContainerType containerType)
    {
        if (!_containersDict.TryGetValue(containerType, out Transform? container))
        {
            string name = containerType.ToString();
            container = _mainContainer?.Children.FirstOrDefault(child => child.Name == name);
            _containersDict[containerType] = container;
        }

        return container as UiRect;
    }

    public Transform? GetContainer(ContainerType containerType) =>
        _containersDict.TryGetValue(containerType, out Transform? container)
            ? container
            : throw new KeyNotFoundException($"Container {containerType} not found");

    /// <summary>Moves a tile's view to another layer; it stays where it is in the world.</summary>
    public void ReparantTo(Component tileView, ContainerType containerType)
    {
        if (_containersDict.GetValueOrDefault(containerType) is { } container)
            tileView.Transform.SetParent(container, keepWorldPlace: true);
        else
            QzvDebug.LogError(LogCat.General, $"Container {containerType} not found");
    }
}
