/*
 * Keeps the lists of what the view's object draws, and applies opacity, sorting layer and order to
 * them as a group. CollectDrawables fills the lists from the object. The getters read only the
 * first drawable, while the setters go through all of them.
 */
using Engine.Particles;

namespace Tilewind.Match3.Render.Layers;

public abstract partial class TileLayerViewBase
{
    // What the object draws, the first picture first.
    private readonly List<Drawable> _drawables = [];
    private readonly List<DrawRoot> _canvases = [];

    /// <summary>0 while nothing is drawn.</summary>
    public virtual float Alpha
    {
        get => _drawables.Count > 0 ? _drawables[0].Alpha : 0;
        set
        {
            foreach (Drawable drawable in _drawables)
                drawable.Alpha = value;
        }
    }

    public virtual OrderLayer SortingLayer
    {
        get => _drawables.Count > 0 ? _drawables[0].Layer : OrderLayer.Default;
        set
        {
            foreach (Drawable drawable in _drawables)
            {
                // Such a drawable takes its layer from its canvas, which the next loop sets.
                if (!drawable.FollowsCanvasOrder)
                    drawable.Layer = value;
            }

            foreach (DrawRoot canvas in _canvases)
                canvas.Layer = value;
        }
    }

    public virtual void AddToSortOrder(int increment)
    {
        // Shifts the orders and does not set them, so the pictures keep their distances to each
        // other.
        foreach (Drawable drawable in _drawables)
        {
            if (!drawable.FollowsCanvasOrder)
                drawable.Order += increment;
        }

        foreach (DrawRoot canvas in _canvases)
            canvas.Order += increment;
    }

    /// <summary>
    /// Goes through AddToSortOrder, so an override of that covers both directions.
    /// </summary>
    public virtual void RemoveFromSortOrder(int decrement) => AddToSortOrder(-decrement);

    /// <summary>Whatever shows all the time: particles come and go by themselves.</summary>
    private void CollectDrawables(SceneObject instance)
    {
        _drawables.Clear();
        _canvases.Clear();
        foreach (Drawable drawable in instance.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (drawable is not ParticleEffect)
                _drawables.Add(drawable);
        }

        instance.CollectInChildren(_canvases, includeInactive: true);
    }
}
