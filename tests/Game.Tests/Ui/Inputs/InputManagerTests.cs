/*
 * Checks the locks that keep the player from using the interface. The tests do not ask the manager
 * for its state: they tap a real button and see whether the click gets through. Locks are held by
 * name, and the interface is free only when none is left.
 */
using Engine.Templating;
using Engine.Testing;
using Engine.Ui.Controls;
using Tilewind.App.Contexts;
using Tilewind.Ui.Inputs;

namespace Tilewind.Tests.Ui.Inputs;

public sealed class InputManagerTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly InputManager _input = new();
    private readonly UiButton _button;
    private int _clicks;

    public InputManagerTests()
    {
        _button = new UiBuilder().PlainButton(_stage.Canvas, "Go", "Go", new(200, 100));
        _button.Clicked.Add(() => _clicks++);
    }

    /// <summary>
    /// Each read taps the button once. If the click count rises, the interface is free; if it stays
    /// the same, a lock swallowed the tap.
    /// </summary>
    private bool IsLocked
    {
        get
        {
            int before = _clicks;
            _stage.Tap(_button);
            return _clicks == before;
        }
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A request for 30 seconds is cut to 10, and one for 0 does not lock at all.
    /// </summary>
    [Theory]
    [InlineData(30, 10)]
    [InlineData(2, 2)]
    [InlineData(0, 0)]
    public void A_lock_ends_by_itself(float asked, float held)
    {
        _input.AddAutoReleaseLock("a", asked);
        // Stops 0.1 seconds before the expected end; the run of 0.2 below then passes it by 0.1.
        _stage.Run(Math.Max(0, held - 0.1));
        Assert.Equal(held > 0, IsLocked);
        _stage.Run(0.2);
        Assert.False(IsLocked);
    }

    [Fact]
    public void The_interface_is_free_when_nobody_locks_it()
    {
        _input.AddGlobalLock("a");
        _input.AddGlobalLock("b");
        _input.AddAutoReleaseLock("c", 1);
        _input.ReleaseGlobalLock("a");
        // By now "a" is released and "c" has run out, so "b" alone holds the lock.
        _stage.Run(2);
        Assert.True(IsLocked);
        _input.ReleaseGlobalLock("b");
        Assert.False(IsLocked);

        _input.AddGlobalLock("left over");
        // Clears a lock that was not released by its name.
        _input.ReleaseByContext(new EngineContext());
        Assert.False(IsLocked);
    }
}
