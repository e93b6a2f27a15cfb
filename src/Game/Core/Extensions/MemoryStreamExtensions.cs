namespace Tilewind.Core.Extensions;

public static class MemoryStreamExtensions
{
    /// <summary>The first bytes of the stream; the rest is zero when it has fewer. Leaves the position behind them.</summary>
    public static byte[] ToArray(this MemoryStream stream, long length)
    {
        byte[] bytes = new byte[length];
        stream.Position = 0;
        stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        stream.Position = length;
        return bytes;
    }
}
