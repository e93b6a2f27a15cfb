/*
 * Builds the balloon picture below a root that carries both its animator and the view that follows
 * it. The picture, the clip's tracks and the clip set refer to each other by the Body constant.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Royale.Round.Balloon;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Royale.Looks;

/// <summary>The balloon of the main modal, which sways gently.</summary>
[Template(BalloonRoyaleLook.Uid + "_" + GameEventResKeys.MainObject)]
internal static class BalloonRoyaleBalloonTemplate
{
    private const string Body = "Body";
    private const float SwaySeconds = 5;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root("Balloon", Vector2.Zero);
        UiImage body = ui.Image(root, Body, LookPictures.Find("balloonroyale_balloon"), new(640, 920));
        // Each track ends on its first value, so a repeat shows no jump. Y peaks at 1.25 s and
        // dips at 3.75 s.
        ClipTrack[] sway =
        [
            new(Body, PartValue.Angle, [new(0, -1), new(SwaySeconds / 2, 1), new(SwaySeconds, -1)]),
            new(Body, PartValue.Y, [new(0, 0), new(SwaySeconds / 4, 7), new(SwaySeconds * 3 / 4, -7), new(SwaySeconds, 0)]),
        ];
        root.Add<Animator>(animator => animator.Clips = new ClipSet([Body], [new(Animator.MainState, SwaySeconds, true, sway)]));
        // Follows the body and not the root, because the clip moves only the body.
        root.Add<RoyaleEventCentralObjectView>(view => view._transformToFollow = body.Transform);
        return root;
    }
}
