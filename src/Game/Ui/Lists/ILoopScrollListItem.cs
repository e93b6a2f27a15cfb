using Engine.Motion;

namespace Tilewind.Ui.Lists;

/// <summary>A row of a <see cref="LoopScroll"/>.</summary>
public interface ILoopScrollListItem
{
    /// <summary>The height of the row.</summary>
    float listItemSize { get; }

    int listIndex { get; }

    UiRect rectTransform { get; }

    SceneObject sceneObject { get; }

    /// <summary>Null for a row that did not come from the pool.</summary>
    PooledItem? pooledItem { get; }

    bool isAlive { get; }

    /// <summary>Binds the row to an entry.</summary>
    void OnInit(int index, object? model);

    /// <summary>Starts an animation that calls <paramref name="onDone"/> at its end; null when the row has none.</summary>
    Tween? PlayAnimation(
        LoopScrollListItemAnimationType animationType, ScrollListAnimationSettings settings, float delay, Action? onDone);

    /// <summary>Called for every drag event of the list.</summary>
    void OnDragEvent(PointerEvent e);

    /// <summary>Called by the owner of the list, not by the list itself.</summary>
    void OnRelease();
}
