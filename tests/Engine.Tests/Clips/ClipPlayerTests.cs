/*
 * Checks ClipPlayer without a stage: the order of its callbacks, the values between keys and the
 * choice among clips of one name. The tests move time on themselves through Advance and read the
 * result from the calls or from Pose.
 */
using Engine.Clips;
using Engine.Motion;

namespace Engine.Tests.Clips;

public class ClipPlayerTests
{
    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(1 / 30f)]
    [InlineData(0.7f)]
    public void Marks_completions_and_changes_come_in_order_at_any_step_size(float step)
    {
        var calls = new List<string>();
        var set = new ClipSet(["body"], [new Clip("Match", 0.5f, Marks: [new ClipMark(0.2f, "hit")])]);
        var player = new ClipPlayer(set);

        ClipRun match = player.Play("Match")!;
        match.Marked = (_, mark) => calls.Add(mark.Call);
        match.Completed = _ => calls.Add("done");
        match.Ended = _ => calls.Add("ended");
        ClipRun idle = player.Queue("Idle", loops: true)!;
        idle.Started = _ => calls.Add("idle");
        idle.Completed = _ => calls.Add("loop");

        // At a step of 0.7 the first Advance passes the mark at 0.2, the end at 0.5 and the start
        // of Idle, so the order has to hold inside one call. Four such steps make 2.8 and the
        // small ones about 2.2, and Idle must complete once in either case.
        for (float time = 0; time < 2.2f; time += step)
            player.Advance(step);

        Assert.Equal(["hit", "done", "ended", "idle", "loop"], calls);
    }

    [Fact]
    public void Keys_move_a_part_and_conditions_choose_between_clips_of_one_name()
    {
        // The first lid turns evenly from 0 to 90 in one second, so half a second gives 45. The
        // second is chosen when Stuck is 1, and its only key holds 5 from the start, with no
        // Advance needed.
        var set = new ClipSet(
            ["lid"],
            [
                new Clip("Open", 1, Tracks: [new ClipTrack("lid", PartValue.Angle, [new(0, 0), new(1, 90, Ease.Linear)])]),
                new Clip("Open", 1, Tracks: [new ClipTrack("lid", PartValue.Angle, [new(0, 5)])])
                {
                    When = new Dictionary<string, float> { ["Stuck"] = 1 },
                },
            ]);
        var player = new ClipPlayer(set);

        player.Play("Open");
        player.Advance(0.5f);
        Assert.Equal(45, LidAngle(), 0.1);

        player.Play("Open", values: new Dictionary<string, float> { ["Stuck"] = 1 });
        Assert.Equal(5, LidAngle());

        float LidAngle()
        {
            // The lid is the only part, yet its pose stands at index 1, so the array needs one
            // entry more than there are parts.
            PartPose[] poses = [PartPose.Rest, PartPose.Rest];
            player.Pose(poses, height: 1);
            return poses[1].Angle;
        }
    }
}
