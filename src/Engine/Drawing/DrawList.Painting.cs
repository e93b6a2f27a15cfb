/*
 * Paints the sorted items from back to front, and finds the graphics under a point by walking the
 * same items backwards. Paint and both HitTest methods call Refresh first, because scope and view
 * numbers are valid only for the list as last built. While painting, _openScope holds the
 * innermost scope begun, and MoveTo ends and begins just the scopes that differ between one item
 * and the next.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Ui;

namespace Engine.Drawing;

public sealed partial class DrawList
{
    private readonly List<float> _alphas = [];
    private int _openScope = -1;

    /// <summary>Draws everything, bottom first.</summary>
    public void Paint(IPainter painter)
    {
        Refresh();
        MeasureAlphas();
        // Starts with no scope open, whatever a Paint cut short by an exception left here.
        _openScope = -1;
        int view = -1;
        foreach (DrawItem item in _items)
        {
            float alpha = item.Scope < 0 ? 1 : _alphas[item.Scope];
            // Skipped before MoveTo, so that an invisible item opens no scope.
            if (alpha <= 0)
                continue;

            if (item.View != view)
            {
                // Closes all scopes first, so that each one ends under the same matrix with which
                // it began.
                MoveTo(-1, painter);
                view = item.View;
                painter.Use(_views[view]?.WorldToView ?? ScreenToView());
            }

            MoveTo(item.Scope, painter);
            try
            {
                item.Drawable.Draw(painter, alpha);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, item.Drawable);
            }
        }

        MoveTo(-1, painter);
    }

    /// <summary>The topmost graphic under a point that catches touches.</summary>
    public UiGraphic? HitTest(Vector2 screenPoint)
    {
        Refresh();
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            if (IsHit(_items[i], screenPoint))
                return (UiGraphic)_items[i].Drawable;
        }

        return null;
    }

    /// <summary>Everything under a point that catches touches, topmost first.</summary>
    public void HitTest(Vector2 screenPoint, List<UiGraphic> hits)
    {
        Refresh();
        for (int i = _items.Count - 1; i >= 0; i--)
        {
            if (IsHit(_items[i], screenPoint))
                hits.Add((UiGraphic)_items[i].Drawable);
        }
    }

    /// <summary>
    /// Maps pixels to the range -1 to 1: on a screen 800 wide, x = 600 becomes 600 * 2 / 800 - 1 =
    /// 0.5. Depth is 0.5 for every point.
    /// </summary>
    private static Matrix4x4 ScreenToView() =>
        Matrix4x4.CreateScale(2 / GameScreen.Width, 2 / GameScreen.Height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0.5f);

    private bool IsHit(in DrawItem item, Vector2 screenPoint)
    {
        if (item.Drawable is not UiGraphic { CatchesPointer: true } graphic)
            return false;

        if (!ScreenPoints.TryToLocal(graphic.Transform, _views[item.View], screenPoint, out Vector2 local))
            return false;

        if (!graphic.Rect.Rect.Contains(local))
            return false;

        for (int scope = item.Scope; scope >= 0; scope = _scopes[scope].Parent)
        {
            if (!_scopes[scope].Scope.LetsThrough(screenPoint))
                return false;
        }

        return graphic.IsHit(screenPoint);
    }

    private void MeasureAlphas()
    {
        // Outer scopes come first in the list, so that their sums are there.
        _alphas.Clear();
        foreach (ScopeNode node in _scopes)
            _alphas.Add(node.Scope.ContentAlpha * (node.Parent < 0 ? 1 : _alphas[node.Parent]));
    }

    /// <summary>
    /// Climbs from the wanted scope to the nearest one already open, ends what is open below that,
    /// then begins the missing ones. From scope 2 to scope 3, both with parent 0, it ends 2 and
    /// begins 3, while 0 stays open.
    /// </summary>
    private void MoveTo(int scope, IPainter painter)
    {
        if (scope == _openScope)
            return;

        int common = scope;
        while (!IsOpen(common))
            common = _scopes[common].Parent;

        for (; _openScope != common; _openScope = _scopes[_openScope].Parent)
            _scopes[_openScope].Scope.End(painter);

        Open(scope, common, painter);
        _openScope = scope;
    }

    private bool IsOpen(int scope)
    {
        if (scope < 0)
            return true;

        int open = _openScope;
        while (open >= 0 && _scopes[open].Depth > _scopes[scope].Depth)
            open = _scopes[open].Parent;

        return open == scope;
    }

    private void Open(int scope, int above, IPainter painter)
    {
        if (scope == above)
            return;

        Open(_scopes[scope].Parent, above, painter);
        _scopes[scope].Scope.Begin(painter);
    }
}
