using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Effects.Overlays;

namespace Tilewind.Ui.Effects.Paths;

/// <summary>The uids of the paths that currencies fly on, and the calls that put a path into a template.</summary>
/// <remarks>Of several counters with one uid, the one that was built last receives the flights.</remarks>
public static class FlightPaths
{
    public const string Coins = "coins";
    public const string Lives = "lives";
    public const string Stars = "stars";

    /// <summary>Leads to the play button. Everything without a counter of its own flies there.</summary>
    public const string Boosters = "boosters";

    public const string Cards = "cards";

    // One path for each kind of event score.
    public const string EventScore = "event_score";
    public const string CollectionScore = "collection_score";
    public const string RaceScore = "race_score";
    public const string TeamScore = "team_score";
    public const string CompetitionScore = "competition_score";
    public const string SideMapScore = "side_map_score";
    public const string SweepstakesScore = "sweepstakes_score";
    public const string TriviaScore = "trivia_score";

    private const string PathClip = "Path";
    private const string BoneName = "Bone";

    /// <summary>Makes an icon the end of a path. Each landing bounces it, sparks and sounds.</summary>
    public static CurrencyImpactReceiver AddFlightTarget(this SceneObject icon, string pathUid)
    {
        icon.Add<CounterPathHolder>(holder => holder._transformDrivenPathUid = pathUid);
        ImpactAnimator bounce = icon.Add<ImpactAnimator>(animator =>
        {
            animator._targetTransform = icon.Transform;
            animator._duration = 0.15f;
            animator._scaleCurve = Curve.Lines((0, 0), (0.35f, 0.18f), (1, 0));
        });
        return icon.Add<CurrencyImpactReceiver>(receiver => (receiver._pathUid, receiver._animator) = (pathUid, bounce));
    }

    /// <summary>Adds an arc for one flight at a time, whose ends its owner sets.</summary>
    /// <param name="bend">The height of the arc as a share of its length; above 0 it bends to the left of the way.</param>
    public static BoneDrivenPathHolder BonePath(this UiBuilder ui, SceneObject parent, string name, float bend)
    {
        SceneObject path = ui.Object(parent, name, Vector2.One);
        SceneObject bone = ui.Object(path, BoneName, Vector2.One);
        ClipTrack[] tracks =
        [
            new(BoneName, PartValue.X, [new(0, 0), new(1, 1)]),
            new(BoneName, PartValue.Y, [new(0, 0), new(0.5f, bend, Ease.OutSine), new(1, 0, Ease.InSine)]),
        ];
        Animator animator =
            path.Add<Animator>(added => added.Clips = new ClipSet([BoneName], [new Clip(PathClip, 1, Tracks: tracks)]));
        return path.Add<BoneDrivenPathHolder>(holder => (holder._path, holder._targetBone) = (animator, bone.Transform));
    }
}
