using System.Runtime.InteropServices;

namespace Engine.Desktop.Host;

/// <summary>The C library's allocator, from which page pixels, sounds and a software renderer's textures come.</summary>
public static unsafe class NativeHeap
{
    private const int MmapThresholdOption = -3;
    private const int ArenaMaxOption = -8;
    private const int LargeBlockBytes = 512 * 1024;
    private const int MostArenas = 4;

    /// <summary>Keeps glibc from hoarding freed memory; does nothing elsewhere. Call it before starting threads.</summary>
    /// <remarks>Left alone, it keeps freed blocks of up to 32 MB, in an arena for each thread.</remarks>
    public static void Tune()
    {
        if (!TryFind("mallopt", out nint mallopt))
            return;

        var set = (delegate* unmanaged[Cdecl]<int, int, int>)mallopt;
        _ = set(MmapThresholdOption, LargeBlockBytes);
        _ = set(ArenaMaxOption, MostArenas);
    }

    /// <summary>Has a worker give glibc's free pages back to the system; does nothing elsewhere.</summary>
    /// <remarks>By itself glibc only shrinks an arena from its end, so the gaps between live blocks add up over time.</remarks>
    internal static void TrimInBackground()
    {
        if (TryFind("malloc_trim", out nint trim))
            ThreadPool.QueueUserWorkItem(Trim, trim, preferLocal: false);

        static void Trim(nint function) => _ = ((delegate* unmanaged[Cdecl]<nuint, int>)function)(0);
    }

    private static bool TryFind(string name, out nint function)
    {
        function = 0;
        return OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out function);
    }
}
