/*
 * Moves the scroll content each late frame and keeps the scroll bars and listeners in step with
 * it. OnLateFrame either lets the content glide or measures its speed, then updates the bars and
 * raises Changed only if the bounds differ from those in _told. Turns of the bars come back
 * through MoveSideways and MoveUpAndDown, which are attached from OnEnabled to OnDisabled.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui.Controls;

public partial class UiScrollView
{
    private const float SlowestSpeed = 1;

    private ScrollBounds _told;
    private Vector2 _lastPosition;

    /// <summary>False while something else than the last swing of the finger moves the content.</summary>
    protected virtual bool GlidesOn => true;

    protected override void OnEnabled()
    {
        _horizontalBar.OrNull()?.Changed.Add(MoveSideways);
        _verticalBar.OrNull()?.Changed.Add(MoveUpAndDown);
        _told = default;
    }

    protected override void OnDisabled()
    {
        _horizontalBar.OrNull()?.Changed.Remove(MoveSideways);
        _verticalBar.OrNull()?.Changed.Remove(MoveUpAndDown);
        _pointer = null;
        _outer = null;
        StopMovement();
    }

    protected override void OnLateFrame()
    {
        float delta = FrameTime.UnscaledDelta;
        if (!_content.IsAlive() || delta <= 0)
            return;

        // The measured speed is blended in by delta * 10: a frame of 0.02 s takes over a fifth of
        // it, one of 0.1 s or more all of it.
        if (!IsDragging && GlidesOn)
            Glide(delta);
        else if (Inertia)
            _velocity = Vector2.Lerp(_velocity, (_content.AnchoredPosition - _lastPosition) / delta, MathF.Min(1, delta * 10));

        _lastPosition = _content.AnchoredPosition;
        ScrollBounds bounds = ScrollBounds.Of(View, _content);
        if (bounds == _told)
            return;

        _told = bounds;
        ShowBar(_horizontalBar, bounds, Axis.Horizontal);
        ShowBar(_verticalBar, bounds, Axis.Vertical);
        Changed.Raise(Position);
    }

    private void MoveSideways(float position) => HorizontalPosition = position;

    private void MoveUpAndDown(float position) => VerticalPosition = position;

    private void Glide(float delta)
    {
        Vector2 back = Overshoot(Vector2.Zero);
        if (back == Vector2.Zero && _velocity == Vector2.Zero)
            return;

        Vector2 position = _content!.AnchoredPosition;
        position.X = Glide(position.X, back.X, ref _velocity.X, delta);
        position.Y = Glide(position.Y, back.Y, ref _velocity.Y, delta);
        // Checks the planned step before it is made, so that a fast glide ends at the edge.
        if (Movement == ScrollMovement.Clamped)
            position += Overshoot(position - _content.AnchoredPosition);

        MoveContent(position);
    }

    private float Glide(float position, float back, ref float velocity, float delta)
    {
        if (Movement == ScrollMovement.Elastic && back != 0)
        {
            float next = Damping.Follow(position, position + back, ref velocity, Elasticity, delta);
            if (MathF.Abs(velocity) >= SlowestSpeed)
                return next;

            // What is left is less than anybody sees.
            velocity = 0;
            return position + back;
        }

        // The power makes the loss independent of frame length: at a rate of 0.135, a speed of
        // 1000 is 135 after one second.
        velocity = Inertia ? velocity * MathF.Pow(DecelerationRate, delta) : 0;
        if (MathF.Abs(velocity) < SlowestSpeed)
            velocity = 0;

        return position + (velocity * delta);
    }

    private void ShowBar(UiScrollBar? bar, ScrollBounds bounds, Axis axis)
    {
        if (!bar.IsAlive())
            return;

        float whole = bounds.Content.Size.Along(axis);
        // Pulling past the edge shortens the handle: a view of 100 on a content of 400, pulled by
        // 20, gives 0.2 instead of 0.25.
        float pulled = MathF.Abs(bounds.Overshoot(axis, 0));
        bar.Size = whole > 0 ? (bounds.View.Size.Along(axis) - pulled) / whole : 1;
        // Quietly, because Changed would lead back into the position setters, and the bar's
        // clamped value could snap a pulled content to its edge.
        bar.SetQuietly(PositionAlong(axis));
        if (HidesBars)
            bar.SceneObject.SetActive(bounds.Hidden(axis) > 0.01f);
    }
}
