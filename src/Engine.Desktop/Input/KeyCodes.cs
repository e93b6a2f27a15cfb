/*
 * Translates key codes from window events into the game's keys for DesktopInput. Letters, the
 * digits 1 to 9 and F1 to F12 are computed by offset, which needs each run to be consecutive in
 * Key; the rest come from a table.
 */
using Engine.Input;

namespace Engine.Desktop.Input;

/// <summary>The game's keys by the places that the window library numbers.</summary>
internal static class KeyCodes
{
    private const int FirstLetter = 4;
    /// <summary>
    /// This run starts with 1; the 0 follows the 9, at 39, and so stands in the table.
    /// </summary>
    private const int FirstDigit = 30;
    private const int FirstFunction = 58;

    private static readonly Dictionary<int, Key> s_others = new()
    {
        [39] = Key.Digit0,
        [40] = Key.Enter,
        [41] = Key.Escape,
        [42] = Key.Backspace,
        [43] = Key.Tab,
        [44] = Key.Space,
        [74] = Key.Home,
        [75] = Key.PageUp,
        [76] = Key.Delete,
        [77] = Key.End,
        [78] = Key.PageDown,
        [79] = Key.Right,
        [80] = Key.Left,
        [81] = Key.Down,
        [82] = Key.Up,
        [88] = Key.Enter,
        [224] = Key.Control,
        [225] = Key.Shift,
        [226] = Key.Alt,
        [228] = Key.Control,
        [229] = Key.Shift,
        [230] = Key.Alt,

        // The back button that some keyboards and remote controls have.
        [270] = Key.Escape,
    };

    /// <summary>
    /// Code 6 gives A + 2, which is C. An unlisted code gives Key's zero value.
    /// </summary>
    public static Key Find(int code) => code switch
    {
        >= FirstLetter and < FirstLetter + 26 => Key.A + (code - FirstLetter),
        >= FirstDigit and < FirstDigit + 9 => Key.Digit1 + (code - FirstDigit),
        >= FirstFunction and < FirstFunction + 12 => Key.F1 + (code - FirstFunction),
        _ => s_others.GetValueOrDefault(code),
    };
}
