using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The view of one tile: a pooled object with a stack of layers.</summary>
public sealed partial class TileView : ActivePoolItem, ITileView, IPositionUpdatable, IFadable, IPoolItem
{
    private const string TileContainerName = "TileContainer_";
    private const string TileContainerInPoolName = "TileContainerInPool";

    [Authored]
    internal UiRect _layersContainer = null!;

    private IReadOnlyList<ITileLayer> _allLayers = [];
    private IContext? _context;
    private IGridController? _gridController;
    private IFxRenderer? _fxRenderer;
    private RendererContainers? _rendererContainers;
    private IVibrationsWrapper? _vibrations;
    private Vector3 _defaultScale = Vector3.One;
    private ContainerType _currentContainer = ContainerType.Tiles;

    /// <summary>Raised once, when the view goes back to its pool.</summary>
    public event Action? OnReleaseEvent;

    /// <summary>The layers that show now.</summary>
    public TileLayerState LayerState { get; private set; }

    /// <summary>True while the effect of two colour bombs moves the view, which must not be released until then.</summary>
    public bool RunningBoltBoltAnimation { get; set; }

    /// <summary>True while the tile is not on the board yet but must keep its view.</summary>
    public bool IsPendingTileCreation { get; set; }

    public TileAnimator Animator { get; private set; } = null!;

    public TileMotionController TileMotionController { get; private set; } = null!;

    ITileAnimator ITileView.Animator => Animator;

    ITileMotionController ITileView.TileMotionController => TileMotionController;

    public Coords Coords => TileMotionController.Coords;

    public Vector3 LocalPosition => new(_gridController!.ToLocalPosition(TileMotionController.Position), 0);

    public Vector3 GlobalPosition => new(_gridController!.ToWorldPosition(TileMotionController.Position), 0);

    /// <summary>The parent of all layers. Decorative tweens move this instead of the view.</summary>
    public UiRect LocalAnchor => _layersContainer;

    public override void OnInstantiate()
    {
        SceneObject.Name = TileContainerInPoolName;
        base.OnInstantiate();
        TileMotionController = new TileMotionController(this);
        Transform.LocalScale = Vector3.One;
        _defaultScale = _layersContainer.LocalScale;
        Animator = SceneObject.Get<TileAnimator>()!;
        Animator.Init();
    }

    public void Init(IContext context)
    {
        _context = context;
        _fxRenderer = context.Resolve<IFxRenderer>();
        _gridController = context.Resolve<IGridController>();
        _allLayers = context.Resolve<List<ITileLayer>>();
        _rendererContainers = context.Resolve<RendererContainers>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        TileMotionController.ApplySettings(context.Resolve<M3Settings>());
    }

    public override void OnSpawn()
    {
        base.OnSpawn();
        _layersContainer.SceneObject.SetActive(true);
    }

    public void Show() => OnSpawn();

    public void Hide()
    {
        base.OnRelease();
        _layersContainer.SceneObject.SetActive(false);
    }

    public override void OnRelease()
    {
        Action? released = OnReleaseEvent;
        OnReleaseEvent = null;
        released?.Invoke();

        IsPendingTileCreation = false;
        _fadeInControlPair = FadeInControlPair.Off;
        SceneObject.Name = TileContainerInPoolName;
        _shownTileId = NoTile;
        MoveLayersToBottom();
        SetGlow(false);
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalPosition = Vector3.Zero;
        Transform.MoveToBack();
        _destroyTween?.Finish();
        _destroyTween = null;

        // A flight that was cut short must not carry off the next tile.
        Transform.StopTweens();
        ResetScale();
        CleanTileMotionController();
        LayerState = TileLayerState.None;
        _layersContainer.AnchoredPosition = Vector2.Zero;
        _layersContainer.LocalScale = _defaultScale;
        _layersContainer.LocalRotation = Quaternion.Identity;
        RemoveFromSortOrder();
        MoveToDefaultContainer();
        foreach (ITileLayerView view in _viewsList.ToArray())
            view.UnApply();

        _viewsList.Clear();
        Animator.OnRelease();
        Hide();
        StopReleasing();
    }

    public void ReleaseItem()
    {
        if (!Destroyed)
            SceneObject.Release();
    }

    public void CleanTileMotionController() => TileMotionController?.Clean();

    public void MoveToContainer(ContainerType container)
    {
        _rendererContainers?.ReparantTo(this, container);
        _currentContainer = container;
    }

    public void MoveToDefaultContainer()
    {
        if (_currentContainer != ContainerType.Tiles)
            MoveToContainer(ContainerType.Tiles);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CleanTileMotionController();

        // A view that is hidden before its tile goes still has to return to its pool, so the release goes on.
        StopDestroying();
    }
}
