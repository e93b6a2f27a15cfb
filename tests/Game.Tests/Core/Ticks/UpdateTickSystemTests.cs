/*
 * Checks whom UpdateTickSystem ticks, frame by frame on a TestStage, while its members leave, join
 * or throw, while it is paused and after its scene is gone. Counter counts its own ticks and then
 * runs a callback, through which a test can change the system in the middle of a tick.
 */
using Engine.Testing;
using Tilewind.Core.Ticks;

namespace Tilewind.Tests.Core.Ticks;

public class UpdateTickSystemTests
{
    [Fact]
    public void Ticks_once_a_frame_whatever_the_others_do()
    {
        using TestStage stage = new();
        UpdateTickSystem system = new();
        Counter leaving = new();
        Counter failing = new() { Answer = () => throw new FormatException() };
        Counter late = new();
        Counter last = new();
        // Both changes happen during the first frame's tick: leaving stays at one tick, and late
        // starts with the next frame, which gives it two of the three.
        leaving.Answer = () =>
        {
            system.Remove(leaving);
            system.Add(late);
        };

        system.Add(leaving);
        system.Add(failing);
        system.Add(last);
        stage.Step(3);
        Assert.Equal((1, 3, 2, 3), (leaving.Count, failing.Count, late.Count, last.Count));
        Assert.Equal(3, stage.Errors.Count);

        system.Pause();
        stage.Step();
        system.Resume();
        system.RemoveAll();
        stage.Step();
        Assert.Equal(3, last.Count);
    }

    [Fact]
    public void Ticks_end_with_the_scene()
    {
        using TestStage stage = new();
        Counter counter = new();
        new UpdateTickSystem().Add(counter);
        stage.Loop.LoadScene(() => { });
        stage.Step(3);

        Assert.Equal(1, counter.Count);
    }

    private sealed class Counter : ITickable
    {
        public int Count { get; private set; }

        public Action? Answer { get; set; }

        public void Tick()
        {
            Count++;
            Answer?.Invoke();
        }
    }
}
