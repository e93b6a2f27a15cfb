using System.Numerics;
using Tilewind.Core.Pools;
using Tilewind.Ui.Widgets.Carousels;

namespace Tilewind.Meta.Store.Views;

/// <summary>A pooled carousel whose pages are entries of the store.</summary>
public sealed class IAPCarousel : PagedCarousel, IPoolItem
{
    /// <summary>The template of an empty page.</summary>
    [Authored]
    internal SceneObject _wrappingPrefab = null!;

    private UiRect _constrainedWidthReference = null!;
    private int _childrenCount;

    /// <summary>Empties the carousel. Add its pages next, and then call <see cref="FinishSetup"/>.</summary>
    /// <param name="fullWidthReference">Gives the carousel its width.</param>
    /// <param name="constrainedWidthReference">Gives the entries their width.</param>
    public void Setup(UiRect fullWidthReference, UiRect constrainedWidthReference)
    {
        RemovePages();
        var rect = (UiRect)Transform;
        rect.SetSize(rect.Size with { X = fullWidthReference.Size.X });
        _constrainedWidthReference = constrainedWidthReference;
    }

    public void AddChild(SceneObject view)
    {
        var rect = (UiRect)view.Transform;
        float height = rect.Size.Y;
        rect.SetParent(Templates.Copy(_wrappingPrefab, _root, active: true).Transform, keepWorldPlace: false);
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.SizeDelta = new Vector2(_constrainedWidthReference.Size.X, height);
        rect.AnchoredPosition = Vector2.Zero;
        _childrenCount++;
    }

    public void FinishSetup() => ShowPages(_childrenCount);

    public void OnInstantiate()
    {
    }

    public void OnSpawn()
    {
    }

    /// <summary>
    /// The pages stay until the next <see cref="Setup"/>, because their entries have yet to return to their pools.
    /// </summary>
    public void OnRelease()
    {
        _childrenCount = 0;
        _paginationView.Release();
    }
}
