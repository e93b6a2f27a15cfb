/*
 * Plays the clips of the co-op's vehicle. InstantiateTemplate has to supply the figure first;
 * SetToMilestoneIndex then parks it and remembers the place, and AnimateToMilestoneIndex drives on
 * from that place by chaining clips.
 */
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.TeamEvents.Coop;

/// <summary>The vehicle that drives up the co-op's road. Its index is the number of milestones that it has reached.</summary>
public sealed class CarAnimationView : QzvComponent
{
    /// <summary>
    /// The row number is the count of milestones reached. Move leads into the row from the one
    /// before, so the first row has none.
    /// </summary>
    private static readonly (string AtRest, string? Move, string? AfterMove)[] s_clips =
    [
        ("1_idle_r", null, null),
        ("4_idle_l", "2_move_0-1", "3_idle_r"),
        ("7_idle_r", "5_move_1-2", "6_idle_l"),
        ("9_finished_idle", "8_move_2-3", "9_finished_idle"),
    ];

    private SkeletonView? _skeletonGraphic;
    /// <summary>
    /// Only SetToMilestoneIndex changes this; a drive leaves it alone, so the start has to be set
    /// before each drive.
    /// </summary>
    private int _lastSetMilestoneIndex;

    /// <summary>Makes the vehicle from the event's art, unless it exists.</summary>
    public void InstantiateTemplate(TeamEvent teamEvent, IGameEventResourceManager resources)
    {
        // Without the asset the figure stays null, and the next call tries again.
        if (_skeletonGraphic is null
            && resources.GetGenericAsset<SceneObject>(teamEvent.Uid, GameEventResKeys.MainObject) is { } template)
            _skeletonGraphic = Templates.Copy(template, Transform, active: true).Get<SkeletonView>();
    }

    public void SetToMilestoneIndex(int index)
    {
        _lastSetMilestoneIndex = index;
        if (index < 0 || _skeletonGraphic is null)
            QzvDebug.LogError(LogCat.General, "TeamCoop: milestone -1 can not be used in CarAnimation");
        else if (index < s_clips.Length)
            _skeletonGraphic.Play(s_clips[index].AtRest, loops: true);
    }

    /// <summary>Drives from where the vehicle was last set, through every milestone on the way.</summary>
    public void AnimateToMilestoneIndex(int target)
    {
        // From 0 to 2 this plays 2_move_0-1, queues 5_move_1-2 and ends in a loop of 6_idle_l.
        if (_skeletonGraphic is not { } car)
            return;

        AudioProxy.PlaySound("TeamCoopDrive");
        for (int index = _lastSetMilestoneIndex + 1; index <= target; index++)
        {
            // An index past the table gives a default row with a null Move, which ends the drive
            // here without an idle clip.
            if (s_clips.ElementAtOrDefault(index).Move is not { } move)
            {
                QzvDebug.LogError(
                    LogCat.General, $"TeamCoop: for milestone {target} move animation is not found in in CarAnimation");
                return;
            }

            // The first move replaces the looping rest clip at once; the later ones wait for their
            // turn.
            if (index == _lastSetMilestoneIndex + 1)
                car.Play(move);
            else
                car.Queue(move);
        }

        if (s_clips.ElementAtOrDefault(target).AfterMove is { } idle)
            car.Queue(idle, loops: true);
    }

    public void ClearAnimations()
    {
        _skeletonGraphic?.ClearClips();
        _skeletonGraphic?.ShowAtRest();
    }
}
