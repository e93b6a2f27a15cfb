using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Desktop.Input;

/// <summary>One event of the window library.</summary>
/// <param name="Kind">What happened.</param>
/// <param name="Point">In window units for the mouse, as a fraction of the window for a finger; y down.</param>
/// <param name="Code">The key, the mouse button, or what happened to the window.</param>
/// <param name="Device">The finger's number.</param>
/// <param name="Text">Typed text.</param>
internal readonly record struct WindowEvent(WindowEventKind Kind, Vector2 Point, int Code, long Device, string? Text)
{
    /// <summary>The size of the largest event, in bytes.</summary>
    public const int DataSize = 56;

    private const uint MouseMadeByTouch = uint.MaxValue;

    public static bool TryRead(ReadOnlySpan<byte> data, out WindowEvent read)
    {
        var kind = (WindowEventKind)Int(data, 0);
        read = new WindowEvent(kind, default, 0, 0, null);
        switch (kind)
        {
            case WindowEventKind.Window:
                read = read with { Code = data[12] };
                return true;
            case WindowEventKind.KeyDown or WindowEventKind.KeyUp:
                read = read with { Code = Int(data, 16) };
                return true;
            case WindowEventKind.TextInput:
                read = read with { Text = TextAt(data[12..44]) };
                return true;
            case WindowEventKind.MouseMotion or WindowEventKind.MouseDown or WindowEventKind.MouseUp:
                read = read with { Point = new Vector2(Int(data, 20), Int(data, 24)), Code = data[16] };
                return (uint)Int(data, 12) != MouseMadeByTouch;
            case WindowEventKind.MouseWheel:
                read = read with { Point = new Vector2(Float(data, 28), Float(data, 32)) };
                return true;
            case WindowEventKind.FingerDown or WindowEventKind.FingerUp or WindowEventKind.FingerMotion:
                long device = MemoryMarshal.Read<long>(data[16..]);
                read = read with { Point = new Vector2(Float(data, 24), Float(data, 28)), Device = device };
                return true;
            default:
                return false;
        }
    }

    private static int Int(ReadOnlySpan<byte> data, int at) => MemoryMarshal.Read<int>(data[at..]);

    private static float Float(ReadOnlySpan<byte> data, int at) => MemoryMarshal.Read<float>(data[at..]);

    private static string TextAt(ReadOnlySpan<byte> data)
    {
        int end = data.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? data : data[..end]);
    }
}
