/*
 * Keeps one pooled dot per page and lights at most one of them. Setup hands back the dots of the
 * previous fill before it spawns new ones, and a tap on a dot comes out of ElementClicked with its
 * index. SetActiveIndex has to follow Setup, because it ignores an index that has no dot.
 */
using Tilewind.Core.Components;
using Tilewind.Core.Pools;

namespace Tilewind.Ui.Widgets.Carousels;

/// <summary>The pooled dots of a carousel.</summary>
public sealed class PaginationView : QzvComponent, IPaginationView
{
    private const int NoIndex = -1;

    private readonly List<PaginationToggleView> _progressElementInstances = [];
    private GoPool? _paginationPool;
    private int _activeIndex = NoIndex;

    public event Action<int>? ElementClicked;

    public void Setup(int elementCount, SceneObject paginationToggleViewPrefab)
    {
        Release();
        _paginationPool ??= new GoPool(paginationToggleViewPrefab, Transform, quantity: 1);
        foreach (int index in Enumerable.Range(0, elementCount))
        {
            PaginationToggleView dot = _paginationPool.Spawn<PaginationToggleView>()!;
            dot.SetActive(false);
            dot.Index = index;
            dot.Button.ReplaceOnClick(() => OnElementClicked(index));
            _progressElementInstances.Add(dot);
        }
    }

    public void SetActiveIndex(int index)
    {
        // With three dots, 0 to 2 pass, while -1, 3 and the index that is already active change
        // nothing.
        if (index < 0 || index == _activeIndex || index >= _progressElementInstances.Count)
            return;

        _activeIndex = index;
        foreach (PaginationToggleView dot in _progressElementInstances)
            dot.SetActive(dot.Index == index);
    }

    public void Release()
    {
        foreach (PaginationToggleView dot in _progressElementInstances)
            _paginationPool!.Release(dot.SceneObject);

        _progressElementInstances.Clear();
        // Without this reset, SetActiveIndex(0) after a refill could pass for a repeat and leave
        // the new first dot unlit.
        _activeIndex = NoIndex;
    }

    public void OnElementClicked(int index) => ElementClicked?.Invoke(index);
}
