using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>The few calls of the sound library that the framework does not offer.</summary>
internal static unsafe class OpenAl
{
    private const int ConnectedQuery = 0x313;

    private static readonly nint s_library = NativeLibrary.Load(FileName(), typeof(SoundEffect).Assembly, null);

    /// <summary>
    /// Goes on with the system's present device if the one in use is gone, such as unplugged headphones. The library itself
    /// stays silent then. May take a while, and may be called from any thread.
    /// </summary>
    public static void KeepDevice()
    {
        nint context = ((delegate* unmanaged[Cdecl]<nint>)Find("alcGetCurrentContext"))();
        nint device = ((delegate* unmanaged[Cdecl]<nint, nint>)Find("alcGetContextsDevice"))(context);
        int isConnected = 1;
        ((delegate* unmanaged[Cdecl]<nint, int, int, int*, void>)Find("alcGetIntegerv"))(device, ConnectedQuery, 1, &isConnected);
        if (isConnected != 0)
            return;

        fixed (byte* name = "alcReopenDeviceSOFT\0"u8)
        {
            nint reopen = ((delegate* unmanaged[Cdecl]<nint, byte*, nint>)Find("alcGetProcAddress"))(device, name);
            if (reopen != 0)
                ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)reopen)(device, 0, 0);
        }
    }

    private static string FileName()
    {
        if (OperatingSystem.IsWindows())
            return "openal.dll";

        return OperatingSystem.IsMacOS() ? "libopenal.dylib" : "libopenal.so";
    }

    private static nint Find(string name) => NativeLibrary.GetExport(s_library, name);
}
