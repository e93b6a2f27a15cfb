/*
 * Checks how an Animator plays clips on a scene object: that promised calls come once, that a
 * switch holds its clip, and that the object returns to its own rest. Cover sits on the same
 * object as the Animator and records the calls that reach it. Time passes only when the test steps
 * or runs the stage.
 */
using System.Numerics;
using Engine.Clips;

namespace Engine.Tests.Clips;

public class AnimatorTests
{
    [Theory]
    [InlineData("Intro", "a clip that nobody authored")]
    [InlineData("Xyz", "a name that no stock clip answers")]
    public void What_play_waits_for_is_always_called(string clip, string _)
    {
        using var stage = new TestStage();
        Cover cover = stage.Canvas.Add<Cover>();
        Animator animator = stage.Canvas.Add<Animator>();

        animator.SetTrigger(clip);
        // The trigger alone must not call; the call comes with the steps, even for a name that has
        // no clip.
        Assert.Equal(0, cover.Calls);

        Assert.True(stage.StepUntil(() => cover.Calls == 1, 40));
        Assert.Equal(Animator.MainState, animator.State);
        // Running on shows that the call is not made a second time.
        stage.Run(2);
        Assert.Equal(1, cover.Calls);
    }

    [Fact]
    public void A_clip_that_is_cut_off_makes_its_calls_then()
    {
        using var stage = new TestStage();
        Cover cover = stage.Canvas.Add<Cover>();
        Animator animator = stage.Canvas.Add<Animator>();

        animator.SetTrigger("Intro");
        stage.Step();
        // No step follows this trigger, so the call still owed by Intro has to be made within
        // SetTrigger itself.
        animator.SetTrigger("Hint");

        Assert.Equal(1, cover.Calls);
    }

    [Fact]
    public void A_switch_holds_its_clip_and_the_object_comes_back_to_rest()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing", stage.Canvas.Transform);
        // A scale other than 1 shows that the object goes back to its own values and not to plain
        // defaults.
        thing.Transform.LocalScale = new Vector3(2);
        Vector3 place = thing.Transform.LocalPosition;
        Animator animator = thing.Add<Animator>();

        animator.SetSwitch("Shaking", true);
        stage.Run(0.2);
        Assert.NotEqual(0, thing.Transform.LocalAngle);

        // The state must still hold after more than two seconds, as only the switch may end it.
        stage.Run(2);
        Assert.Equal("Shaking", animator.State);

        animator.SetSwitch("Shaking", false);
        stage.Step(2);
        Assert.Equal(Animator.MainState, animator.State);
        Assert.Equal((place, new Vector3(2)), (thing.Transform.LocalPosition, thing.Transform.LocalScale));
        Assert.Equal(0, thing.Transform.LocalAngle, 0.001);
    }

    [Fact]
    public void Marks_reach_methods_by_name_with_their_text()
    {
        using var stage = new TestStage();
        Cover cover = stage.Canvas.Add<Cover>();
        // The clips are set while the Animator is being added. The mark at 0.05 lies within the
        // 0.1 of the clip, and a run of 0.2 passes both.
        stage.Canvas.Add<Animator>(animator => animator.Clips = new ClipSet(
            [], [new Clip("Say", 0.1f, Marks: [new ClipMark(0.05f, "Say", "hello")])]));

        stage.Canvas.Get<Animator>()!.SetTrigger("Say");
        stage.Run(0.2);

        Assert.Equal("hello", cover.Said);
    }

    private sealed class Cover : Component
    {
        public int Calls { get; private set; }

        public string Said { get; private set; } = "";

        /// <summary>
        /// Both names lead to one method, so a single count serves both rows of the theory.
        /// </summary>
        [AnimationTriggered("Intro")]
        [AnimationTriggered("Xyz")]
        private void OnShown() => Calls++;

        /// <summary>
        /// Reached through the text of the mark, which must match this method's name; renaming it
        /// would break the call.
        /// </summary>
        private void Say(string text) => Said = text;
    }
}
