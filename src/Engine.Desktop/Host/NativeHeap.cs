using System.Runtime.InteropServices;

namespace Engine.Desktop.Host;

/// <summary>Tunes the C library's allocator, from which page pixels, sounds and a software renderer's textures come.</summary>
internal static unsafe class NativeHeap
{
    private const int MmapThresholdOption = -3;
    private const int LargeBlockBytes = 512 * 1024;

    /// <summary>Makes glibc give each large block back to the system when it is freed. Does nothing elsewhere.</summary>
    /// <remarks>Left alone, it raises this threshold up to 32 MB and then keeps the freed blocks.</remarks>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint set))
            _ = ((delegate* unmanaged[Cdecl]<int, int, int>)set)(MmapThresholdOption, LargeBlockBytes);
    }
}
