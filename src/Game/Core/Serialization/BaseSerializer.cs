using Engine.Web;

namespace Tilewind.Core.Serialization;

/// <summary>Reads whole files, from disk or from a web address.</summary>
public abstract class BaseSerializer
{
    private const string AddressMark = "://";

    /// <summary>True for a path that only a web request can reach.</summary>
    public static bool IsAddress(string path) => path.Contains(AddressMark, StringComparison.Ordinal);

    /// <summary>The file's content, or null when it cannot be read for any reason.</summary>
    public byte[]? ReadBytesFromFile(string filePath)
    {
        try
        {
            return ReadFileBytes(filePath);
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            return null;
        }
    }

    /// <summary>The file's content, or null when it cannot be read for any reason.</summary>
    public async Task<byte[]?> ReadBytesFromFileAsync(string filePath)
    {
        try
        {
            return await ReadFileBytesAsync(filePath);
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            return null;
        }
    }

    public string ReadFileString(string filePath)
    {
        using var reader = new StreamReader(new MemoryStream(ReadFileBytes(filePath)));
        return reader.ReadToEnd();
    }

    protected byte[] ReadFileBytes(string filePath)
    {
        if (!IsAddress(filePath))
            return File.ReadAllBytes(filePath);

        using var request = new WebRequest(filePath);
        request.SendAndHold();
        return DataOf(request);
    }

    protected async Task<byte[]> ReadFileBytesAsync(string filePath)
    {
        if (!IsAddress(filePath))
            return await Background.Run(() => File.ReadAllBytes(filePath));

        using var request = new WebRequest(filePath);
        await request.Send();
        return DataOf(request);
    }

    // What comes with an error is the server's page about it.
    private static byte[] DataOf(WebRequest request) => request.Result == WebResult.Success
        ? request.Data
        : throw new IOException($"{request.Address}: {request.Error}");

    private static bool IsUnreadable(Exception failure) =>
        failure is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException;
}
