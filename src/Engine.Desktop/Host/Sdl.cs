using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Desktop.Host;

/// <summary>The few calls of the window library that the drawing framework does not offer.</summary>
internal static unsafe class Sdl
{
    private static readonly nint s_library = NativeLibrary.Load(FileName(), typeof(Sdl).Assembly, null);

    // Can only be found once there is a window.
    private static readonly Lazy<nint> s_finish = new(static () => FindGlCall("glFinish"));

    /// <summary>The driver in use. Where no display answers, the library falls back on one that shows nothing.</summary>
    public static string? VideoDriver =>
        Marshal.PtrToStringUTF8(((delegate* unmanaged[Cdecl]<nint>)Find("SDL_GetCurrentVideoDriver"))());

    public static string ClipboardText
    {
        get
        {
            nint text = ((delegate* unmanaged[Cdecl]<nint>)Find("SDL_GetClipboardText"))();
            string copy = Marshal.PtrToStringUTF8(text) ?? "";
            ((delegate* unmanaged[Cdecl]<nint, void>)Find("SDL_free"))(text);
            return copy;
        }

        set
        {
            nint text = Marshal.StringToCoTaskMemUTF8(value);
            _ = ((delegate* unmanaged[Cdecl]<nint, int>)Find("SDL_SetClipboardText"))(text);
            Marshal.FreeCoTaskMem(text);
        }
    }

    /// <summary>
    /// Waits until everything drawn so far is done. Without a display no buffer swap does so, and undrawn frames pile up in
    /// memory.
    /// </summary>
    public static void FinishDrawing() => ((delegate* unmanaged<void>)s_finish.Value)();

    /// <summary>
    /// Shows a message box of the system until it is closed. Needs no window, and does nothing without a display.
    /// </summary>
    public static void ShowError(string title, string message)
    {
        const uint ErrorIcon = 0x10;
        var show = (delegate* unmanaged[Cdecl]<uint, byte*, byte*, nint, int>)Find("SDL_ShowSimpleMessageBox");
        fixed (byte* titleText = Encoding.UTF8.GetBytes(title + '\0'), messageText = Encoding.UTF8.GetBytes(message + '\0'))
            _ = show(ErrorIcon, titleText, messageText, 0);
    }

    public static void SetLeastSize(nint window, int width, int height) =>
        ((delegate* unmanaged[Cdecl]<nint, int, int, void>)Find("SDL_SetWindowMinimumSize"))(window, width, height);

    /// <summary>Brings a minimised window back and to the front.</summary>
    public static void RestoreWindow(nint window)
    {
        ((delegate* unmanaged[Cdecl]<nint, void>)Find("SDL_RestoreWindow"))(window);
        RaiseWindow(window);
    }

    public static void RaiseWindow(nint window) => ((delegate* unmanaged[Cdecl]<nint, void>)Find("SDL_RaiseWindow"))(window);

    /// <summary>Calls back for every event, before the framework takes it out of the queue.</summary>
    public static void AddEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint user) =>
        ((delegate* unmanaged[Cdecl]<void*, nint, void>)Find("SDL_AddEventWatch"))(watch, user);

    public static void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, byte*, int> watch, nint user) =>
        ((delegate* unmanaged[Cdecl]<void*, nint, void>)Find("SDL_DelEventWatch"))(watch, user);

    private static string FileName()
    {
        if (OperatingSystem.IsWindows())
            return "SDL2.dll";

        return OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
    }

    private static nint Find(string name) => NativeLibrary.GetExport(s_library, name);

    private static nint FindGlCall(string name)
    {
        nint text = Marshal.StringToCoTaskMemUTF8(name);
        nint call = ((delegate* unmanaged[Cdecl]<nint, nint>)Find("SDL_GL_GetProcAddress"))(text);
        Marshal.FreeCoTaskMem(text);
        return call;
    }
}
