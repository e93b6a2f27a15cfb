using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Lists;

/// <summary>The base of the rows of a <see cref="LoopScroll"/>. A subclass binds its model in <see cref="OnInit"/>.</summary>
public class LoopScrollListItem : QzvComponent, ILoopScrollListItem
{
    /// <summary>The transform that the scale animations affect; null for the row itself.</summary>
    [Authored]
    internal Transform? _scalingRoot;

    public event Action? OnReleaseEvent;

    public virtual float listItemSize => rectTransform.Size.Y;

    public int listIndex { get; private set; }

    public UiRect rectTransform => (UiRect)Transform;

    public SceneObject sceneObject => SceneObject;

    public PooledItem? pooledItem => SceneObject.Get<PooledItem>();

    public bool isAlive => !Destroyed;

    public virtual void OnInit(int index, object? model) => listIndex = index;

    public virtual Tween? PlayAnimation(
        LoopScrollListItemAnimationType animationType, ScrollListAnimationSettings settings, float delay, Action? onDone)
    {
        Transform target = _scalingRoot.OrNull() ?? Transform;
        Tween? tween = animationType switch
        {
            LoopScrollListItemAnimationType.ScaleUp => settings.ScaleUp(target, Vector3.One),
            LoopScrollListItemAnimationType.ScaleToNormal => settings.ScaleToNormal(target),
            _ => null,
        };
        return tween?.After(Math.Max(0, delay)).WhenDone(onDone);
    }

    public virtual void OnDragEvent(PointerEvent e)
    {
    }

    public virtual void OnRelease() => OnReleaseEvent?.Invoke();

    /// <summary>A row that is recycled in the middle of a highlight comes back at its normal size.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _scalingRoot.OrNull()?.LocalScale = Vector3.One;
    }
}
