/*
 * Puts poses on a scene object as changes against the pose shown last, so that movement by the
 * game in between survives. Position and angle are added to, while scale and alpha are multiplied
 * from values taken when the part leaves rest.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Clips;

/// <summary>
/// One scene object that an animator moves, from wherever the game has put it. One that shows nothing itself fades its content.
/// </summary>
internal sealed class AnimatedPart(Transform? place)
{
    private readonly Drawable? _drawable = place?.SceneObject.Get<Drawable>();
    private readonly UiGroup? _group = place?.SceneObject.Get<UiGroup>();
    private PartPose _shown = PartPose.Rest;
    private Vector3 _restScale;
    private float _restAlpha;

    public bool AtRest { get; private set; } = true;

    public void Show(in PartPose pose)
    {
        if (!place.IsAlive() || IsSame(pose, _shown))
            return;

        // Taken only at rest: during a clip these values already contain the pose, and factors
        // would pile up.
        if (AtRest)
        {
            _restScale = place.LocalScale;
            _restAlpha = _drawable?.Alpha ?? _group?.Alpha ?? 1;
        }

        // Going from X 3 to X 5 moves the object by 2, and a return to rest takes those 5 back.
        if (pose.X != _shown.X || pose.Y != _shown.Y)
            place.LocalPosition += new Vector3(pose.X - _shown.X, pose.Y - _shown.Y, 0);

        if (pose.Angle != _shown.Angle)
            place.LocalAngle += pose.Angle - _shown.Angle;

        if (pose.ScaleX != _shown.ScaleX || pose.ScaleY != _shown.ScaleY)
            place.LocalScale = _restScale * new Vector3(pose.ScaleX, pose.ScaleY, 1);

        if (pose.Alpha != _shown.Alpha)
            SetAlpha(_restAlpha * pose.Alpha);

        if (pose.Shown != _shown.Shown)
            place.SceneObject.SetActive(pose.Shown > 0.5f);

        _shown = pose;
        AtRest = IsSame(pose, PartPose.Rest);
    }

    private void SetAlpha(float alpha)
    {
        if (_drawable.IsAlive())
            _drawable.Alpha = alpha;
        else if (_group.IsAlive())
            _group.Alpha = alpha;
    }

    /// <summary>
    /// The exact comparison decides AtRest, so a value that merely comes close to rest keeps the
    /// old base values in use.
    /// </summary>
    private static bool IsSame(in PartPose a, in PartPose b) =>
        a.X == b.X && a.Y == b.Y && a.ScaleX == b.ScaleX && a.ScaleY == b.ScaleY
        && a.Angle == b.Angle && a.Alpha == b.Alpha && a.Shown == b.Shown;
}
