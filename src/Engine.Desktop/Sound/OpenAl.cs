using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Desktop.Sound;

/// <summary>The few calls of the sound library that the framework does not offer.</summary>
internal static unsafe class OpenAl
{
    private const int ConnectedQuery = 0x313;
    private const int AllDevicesQuery = 0x1013;

    private static readonly nint s_library = Load();

    /// <summary>Returns the number of devices that the system lists, which may include a default one that does not exist.</summary>
    public static int CountDevices()
    {
        if (s_library == 0)
            return 0;

        int count = 0;
        byte* name = ((delegate* unmanaged[Cdecl]<nint, int, byte*>)Find("alcGetString"))(0, AllDevicesQuery);
        while (name is not null && *name != 0)
        {
            name += MemoryMarshal.CreateReadOnlySpanFromNullTerminated(name).Length + 1;
            count++;
        }

        return count;
    }

    /// <summary>Whether sounds can be played. The library may print why not.</summary>
    public static bool CanOpenDevice()
    {
        if (s_library == 0)
            return false;

        nint device = ((delegate* unmanaged[Cdecl]<nint, nint>)Find("alcOpenDevice"))(0);
        return device != 0 && ((delegate* unmanaged[Cdecl]<nint, byte>)Find("alcCloseDevice"))(device) != 0;
    }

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

    /// <summary>Returns 0 if the library is missing.</summary>
    private static nint Load() =>
        NativeLibrary.TryLoad(FileName(), typeof(SoundEffect).Assembly, null, out nint library) ? library : 0;

    private static string FileName()
    {
        if (OperatingSystem.IsWindows())
            return "openal.dll";

        return OperatingSystem.IsMacOS() ? "libopenal.dylib" : "libopenal.so";
    }

    private static nint Find(string name) => NativeLibrary.GetExport(s_library, name);
}
