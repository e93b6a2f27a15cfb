using System.Runtime.InteropServices;

namespace Engine.Desktop.Host;

/// <summary>The time since the computer was started, which Linux also counts while the computer sleeps.</summary>
/// <remarks>The stopwatch of .NET stops during sleep there, so a game left open overnight would be hours behind.</remarks>
internal static unsafe class BootTime
{
    private const int BootTimeClock = 7;
    private const long NanosecondsPerSecond = 1_000_000_000;

    /// <summary>Returns a function that reads the time in nanoseconds, or null on other systems.</summary>
    public static Func<long>? FindReader()
    {
        if (!OperatingSystem.IsLinux()
            || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "clock_gettime", out nint function))
            return null;

        return TryRead(function, out _) ? () => TryRead(function, out long time) ? time : 0 : null;
    }

    private static bool TryRead(nint function, out long nanoseconds)
    {
        // The C library fills in the seconds and the nanoseconds within the second.
        long* time = stackalloc long[2];
        bool isRead = ((delegate* unmanaged[Cdecl]<int, long*, int>)function)(BootTimeClock, time) == 0;
        nanoseconds = (time[0] * NanosecondsPerSecond) + time[1];
        return isRead;
    }
}
