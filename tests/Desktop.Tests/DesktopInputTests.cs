/*
 * Checks how window positions, key codes and raw window events are turned into what the game
 * reads. The tests feed fixed numbers to `Letterbox`, `KeyCodes` and `WindowEvent` and compare the
 * results, without a window.
 */
using System.Numerics;
using System.Text;
using Engine.Desktop.Host;
using Engine.Desktop.Input;
using Engine.Input;

namespace Tilewind.Desktop.Tests;

public class DesktopInputTests
{
    [Theory]
    [InlineData(540, 960, 0, 960, 0, 0)]
    [InlineData(1000, 960, 230, 0, 0, 960)]
    [InlineData(540, 1160, 540, 1060, 540, 0)]
    public void Points_of_any_window_become_points_of_the_game(int width, int height, float x, float y, float gameX, float gameY)
    {
        // The game keeps its shape, so a window 1000 wide has (1000 - 540) / 2 = 230 to spare on
        // either side, and x 230 becomes 0. The game counts y from the bottom, so y 0 becomes 960.
        var box = new Letterbox(new Vector2(width, height), new Vector2(width, height));

        Assert.Equal(new Vector2(540, 960), box.Size);
        Assert.Equal(new Vector2(gameX, gameY), box.FromWindow(new Vector2(x, y)));
    }

    [Fact]
    public void A_fine_display_counts_in_its_own_pixels()
    {
        var box = new Letterbox(new Vector2(540, 960), new Vector2(1080, 1920));

        // Two pixels to a unit: 100 across becomes 200, and 100 down becomes 1920 - 200 = 1720.
        Assert.Equal(new Vector2(200, 1720), box.FromWindow(new Vector2(100, 100)));
    }

    [Theory]
    [InlineData(4, Key.A)]
    [InlineData(29, Key.Z)]
    [InlineData(30, Key.Digit1)]
    [InlineData(39, Key.Digit0)]
    [InlineData(41, Key.Escape)]
    [InlineData(69, Key.F12)]
    [InlineData(500, Key.None)]
    public void Keys_are_found_by_their_place(int code, Key key) => Assert.Equal(key, KeyCodes.Find(code));

    [Fact]
    public void Typed_text_and_fingers_are_read_from_the_window_librarys_events()
    {
        var data = new byte[WindowEvent.DataSize];
        BitConverter.TryWriteBytes(data, (int)WindowEventKind.TextInput);
        // The text starts at byte 12 and ends at the zeros of the new array.
        Encoding.UTF8.GetBytes("ä").CopyTo(data, 12);
        Assert.True(WindowEvent.TryRead(data, out WindowEvent typed));
        Assert.Equal("ä", typed.Text);

        BitConverter.TryWriteBytes(data, (int)WindowEventKind.FingerDown);
        BitConverter.TryWriteBytes(data.AsSpan(16), 7L);
        BitConverter.TryWriteBytes(data.AsSpan(24), 0.25f);
        BitConverter.TryWriteBytes(data.AsSpan(28), 0.5f);
        Assert.True(WindowEvent.TryRead(data, out WindowEvent finger));
        Assert.Equal((7L, new Vector2(0.25f, 0.5f)), (finger.Device, finger.Point));
    }
}
