/*
 * Draws the figure from its poses. BuildShape takes one matrix for each part from Places and adds
 * the sprites in part order. Places keeps its matrices until PoseChanged clears _posed or the
 * rectangle's size changes. In the shared arrays entry 0 is the figure itself, and entry i belongs
 * to Parts[i - 1].
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Values;

namespace Engine.Clips;

public partial class SkeletonView
{
    private Vector2 _shownSize;

    protected override bool FadesAsOne => true;

    /// <summary>
    /// The figure's own alpha is handed over here because BuildShape does not multiply it into the
    /// parts. No poses exist until a rig is bound.
    /// </summary>
    protected override float ShapeAlpha => _poses.Length > 0 ? _poses[0].Alpha : 1;

    protected override void BuildShape(DrawShape shape)
    {
        // Reading Player binds a newly set rig and sizes the arrays for it, so this must come
        // before they are used.
        if (Player is null || _rig is null)
            return;

        Matrix3x2[] places = Places();
        for (int i = 1; i < places.Length; i++)
        {
            PartPose pose = _poses[i];
            // A hidden part is only left undrawn; it still has a place, so parts that hang on it
            // can show.
            if (pose.Shown < 0.5f || _sprites[i] is not { } sprite)
                continue;

            Tint tint = _tints[i];
            float alpha = tint.A * pose.Alpha;
            shape.AddSprite(sprite, FrameOf(sprite), places[i], tint.WithAlpha(alpha));
            // Glow adds the same sprite again as light. Its strength includes alpha, so a faded
            // part glows less.
            if (pose.Glow > 0)
                shape.AddSprite(sprite, FrameOf(sprite), places[i], tint.WithAlpha(alpha * pose.Glow), additive: true);
        }
    }

    /// <summary>
    /// Places compares only the size, so a rectangle that moves its centre needs this reset.
    /// </summary>
    protected override void OnRectChanged() => PoseChanged();

    /// <summary>The picture's rectangle in the figure's own frame, whose origin is its middle.</summary>
    private static Rect FrameOf(Sprite sprite) => new(-sprite.Size.X / 2, -sprite.Size.Y / 2, sprite.Size.X, sprite.Size.Y);

    /// <summary>From each part's frame to the space of the scene object.</summary>
    private Matrix3x2[] Places()
    {
        if (_posed && _shownSize == Rect.Size)
            return _places;

        _posed = true;
        _shownSize = Rect.Size;
        _places[0] = PlaceOfFigure();
        for (int i = 1; i < _places.Length; i++)
        {
            RigPart part = _rig!.Parts[i - 1];
            int parent = part.Of is null ? 0 : _rig.IndexOf(part.Of);
            // The left matrix applies first: the part's own pose, then its parent's place, which
            // is ready because parents come earlier.
            _places[i] = PlaceOfPart(part, _poses[i], PivotOf(i)) * _places[parent];
        }

        return _places;
    }

    /// <summary>Fits the figure's frame into the rectangle and poses it as a whole, about its foot.</summary>
    private Matrix3x2 PlaceOfFigure()
    {
        Rect area = Rect.Rect;
        Vector2 frame = FrameSize();
        // The smaller ratio keeps the whole frame inside: a 50 by 50 frame in a 200 by 100 area
        // gets min(4, 2) = 2.
        float fit = MathF.Min(area.Width / frame.X, area.Height / frame.Y);
        PartPose pose = _poses[0];
        var foot = new Vector2(0, -frame.Y / 2);
        // Frame lengths per rig unit: a frame 200 high for a rig 2 high gives 100. The floor
        // avoids dividing by zero.
        float unit = frame.Y / MathF.Max(_rig!.Size.Y, 1e-4f);
        // Scaling keeps the foot in place, but the rotation is about the frame's middle. Moves
        // come before the fit, so they grow with the rectangle.
        return Matrix3x2.CreateScale(pose.ScaleX, pose.ScaleY, foot)
            * Matrix3x2.CreateRotation(pose.Angle * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(pose.X * unit, pose.Y * unit)
            * Matrix3x2.CreateScale(fit)
            * Matrix3x2.CreateTranslation(area.Center);
    }

    private Matrix3x2 PlaceOfPart(RigPart part, in PartPose pose, Vector2 pivot)
    {
        float unit = FrameSize().Y / MathF.Max(_rig!.Size.Y, 1e-4f);
        // A negative width mirrors the part about its pivot.
        var size = new Vector2(pose.ScaleX * (part.Flipped ? -part.Scale : part.Scale), pose.ScaleY * part.Scale);
        return Matrix3x2.CreateScale(size, pivot)
            * Matrix3x2.CreateRotation((pose.Angle + part.Angle) * MathF.PI / 180, pivot)
            * Matrix3x2.CreateTranslation((part.At + new Vector2(pose.X, pose.Y)) * unit);
    }

    private Vector2 PivotOf(int index)
    {
        if (index == 0 || _sprites[index] is not { } sprite)
            return default;

        Vector2 pivot = _rig!.Parts[index - 1].Pivot ?? sprite.Pivot;
        // Turns a share into an offset from the middle: (0.5, 0) on a 100 by 40 sprite gives (0,
        // -20).
        return (pivot - new Vector2(0.5f)) * sprite.Size;
    }

    /// <summary>All pictures of a figure share one frame; the first there is tells its size.</summary>
    private Vector2 FrameSize()
    {
        foreach (Sprite? sprite in _sprites)
        {
            if (sprite is not null)
                return sprite.Size;
        }

        return Vector2.One;
    }
}
