using Engine.Storage;
using Engine.Web;
using Tilewind.App.Logging;
using Tilewind.Formats.Wire;

namespace Tilewind.Core.Serialization;

/// <summary>Reads whole files from disk or from a web address, and serialises messages. A failed write is logged.</summary>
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
        catch (Exception failure) when (failure is not OperationCanceledException)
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
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            return null;
        }
    }

    public string ReadFileString(string filePath)
    {
        using var reader = new StreamReader(new MemoryStream(ReadFileBytes(filePath)));
        return reader.ReadToEnd();
    }

    public byte[]? SerializeToBytes<TRecord, TModel>(TRecord record)
        where TRecord : class
        where TModel : TypeModel, new() =>
        Write<TRecord>(() => new TModel().Encode(record));

    public void SerializeIntoFile<TRecord, TModel>(TRecord record, string filePath)
        where TRecord : class
        where TModel : TypeModel, new()
    {
        try
        {
            SafeFile.Write(filePath, new TModel().Encode(record));
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Config, $"Failed to save {typeof(TRecord).Name} {failure.Message}");
        }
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

    private protected static byte[]? Write<TRecord>(Func<byte[]> encode)
    {
        try
        {
            return encode();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Config, $"Failed to serialize {typeof(TRecord).Name} {failure.Message}");
            return null;
        }
    }

    // The body of an error response is an error page, not data.
    private static byte[] DataOf(WebRequest request) => request.Result == WebResult.Success
        ? request.Data
        : throw new IOException($"{request.Address}: {request.Error}");
}
