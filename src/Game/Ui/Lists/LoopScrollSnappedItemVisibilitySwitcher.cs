using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Lists;

/// <summary>Keeps one entry of a <see cref="LoopScroll"/> in sight with a copy of its row at the top and at the bottom.</summary>
/// <remarks>The owner binds the two copies. The component is enabled only while it <see cref="IsInitialized"/>.</remarks>
public sealed class LoopScrollSnappedItemVisibilitySwitcher : QzvComponent
{
    /// <summary>Shorter lists pin nothing.</summary>
    private const int MinItemsCount = 6;

    [Authored]
    internal SceneObject? _listItemTemplate;

    /// <summary>The parent of the top copy. Its own parent must be as high as the view of the list.</summary>
    [Authored]
    internal UiRect? _topSnappedItemRoot;

    [Authored]
    internal UiRect? _bottomSnappedItemRoot;

    /// <summary>Null takes the list on the same object.</summary>
    [Authored]
    internal LoopScroll? _loopScroll;

    private float _contentPositionToStartShowTopSnappedItem;
    private float _contentPositionToStartShowBottomSnappedItem;
    private bool _allowSnapToTop;
    private bool _allowSnapToBottom;
    private int _currentListIndex;

    public SceneObject? TopSnappedItemInstance { get; set; }

    public SceneObject? BottomSnappedItemInstance { get; set; }

    /// <summary>While set, the copies keep their state from frame to frame, and a refresh hides both.</summary>
    public bool IsPaused { get; set; }

    public bool IsInitialized =>
        (_allowSnapToTop || _allowSnapToBottom)
        && _loopScroll?.contentModel.Count >= MinItemsCount
        && (TopSnappedItemInstance ?? BottomSnappedItemInstance) is not null;

    public void SetTemplate(SceneObject template) => _listItemTemplate = template;

    /// <summary>Pins an entry; a negative index clears the pin.</summary>
    public void SetTargetListItemsIndex(int listIndex, bool snapToTop, bool snapToBottom)
    {
        if (listIndex < 0)
        {
            Clear();
            return;
        }

        (_currentListIndex, _allowSnapToTop, _allowSnapToBottom) = (listIndex, snapToTop, snapToBottom);
        _loopScroll ??= SceneObject.Get<LoopScroll>();
        if (_loopScroll is null)
        {
            EngineLog.Error("LoopScroll not found on gameObject.", SceneObject);
            Enabled = false;
            return;
        }

        _loopScroll.onContentSizeChangedEvent -= RecalculateContentPositionThresholds;
        _loopScroll.onContentSizeChangedEvent += RecalculateContentPositionThresholds;
        RecalculateContentPositionThresholds(_loopScroll.content.Size.Y);
        Enabled = IsInitialized;
        RefreshSnappedItemsVisibilityState();
    }

    /// <summary>Gives the copies back to the pool and turns the switcher off.</summary>
    public void Clear()
    {
        Enabled = _allowSnapToTop = _allowSnapToBottom = false;
        foreach (SceneObject copy in new[] { TopSnappedItemInstance, BottomSnappedItemInstance }.OfType<SceneObject>())
            SimpleGOPool.Instance.ReturnObjectToPool(copy);

        TopSnappedItemInstance = BottomSnappedItemInstance = null;
    }

    /// <summary>Works out at which positions of the content the copies show, and makes the copies that are missing.</summary>
    public void RecalculateContentPositionThresholds(float contentHeight)
    {
        if (_allowSnapToTop && _topSnappedItemRoot.OrNull() is { } top)
        {
            _contentPositionToStartShowTopSnappedItem = ThresholdAt(top);
            TopSnappedItemInstance ??= MakeCopy(top);
        }

        if (_allowSnapToBottom && _bottomSnappedItemRoot.OrNull() is { } bottom)
        {
            _contentPositionToStartShowBottomSnappedItem = ThresholdAt(bottom);
            BottomSnappedItemInstance ??= MakeCopy(bottom);
        }
    }

    public void RefreshSnappedItemsVisibilityState()
    {
        float y = _loopScroll?.content.LocalPosition.Y ?? 0;
        bool isShown = Enabled && !IsPaused;
        TopSnappedItemInstance.SetActiveSafe(isShown && _allowSnapToTop && y > _contentPositionToStartShowTopSnappedItem);
        BottomSnappedItemInstance.SetActiveSafe(
            isShown && _allowSnapToBottom && y < _contentPositionToStartShowBottomSnappedItem);
    }

    /// <summary>Returns the world y of the top copy, or of its marker while there is none.</summary>
    public float GetTopAnchor() => (TopSnappedItemInstance?.Transform ?? _topSnappedItemRoot ?? Transform).Position.Y;

    /// <summary>Returns the world y of the bottom copy, or of its marker while there is none.</summary>
    public float GetBottomAnchor() => (BottomSnappedItemInstance?.Transform ?? _bottomSnappedItemRoot ?? Transform).Position.Y;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Enabled = IsInitialized;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        TopSnappedItemInstance.SetActiveSafe(false);
        BottomSnappedItemInstance.SetActiveSafe(false);
    }

    protected override void OnLateFrame()
    {
        if (!IsPaused)
            RefreshSnappedItemsVisibilityState();
    }

    /// <summary>Returns the local y of the content at which the top of the pinned row lies on a marker.</summary>
    private float ThresholdAt(UiRect marker)
    {
        float belowTop = (((UiRect)marker.Parent!).Size.Y * (1 - marker.AnchorMin.Y)) - marker.AnchoredPosition.Y;
        return _loopScroll!.CalcContentLocalPositionWhenListItemAtPosition(_currentListIndex, belowTop);
    }

    private SceneObject? MakeCopy(UiRect marker)
    {
        if (_listItemTemplate?.Get<ILoopScrollListItem>() is not { } template)
            return null;

        SceneObject copy = SimpleGOPool.Instance.GetObjectFromPool(_listItemTemplate);
        copy.SetActive(false);
        var rect = (UiRect)copy.Transform;
        rect.SetParent(marker, keepWorldPlace: false);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = new Vector2(marker.Size.X, template.listItemSize);
        rect.LocalScale = Vector3.One;
        rect.LocalRotation = Quaternion.Identity;
        return copy;
    }
}
