namespace Tilewind.Core.Files;

public static class CompressionDeflateStream
{
    private const int BufferSize = 2048;

    /// <summary>Copies what is left of the source; gives the number of bytes.</summary>
    public static long CopyTo(Stream source, Stream destination)
    {
        byte[] buffer = new byte[BufferSize];
        long total = 0;

        for (int read = source.Read(buffer); read > 0; read = source.Read(buffer))
        {
            destination.Write(buffer, 0, read);
            total += read;
        }

        return total;
    }
}
