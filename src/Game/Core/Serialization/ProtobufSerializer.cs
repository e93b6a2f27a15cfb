/*
 * Turns stored bytes into records through a model that is created anew for each call. The Base64
 * and file variants only prepare the input and then go through DeserializeBytes, so that decoding
 * happens in one place. A step that yields null ends the chain with null. Read wraps the decoding,
 * while Write and the file readers are inherited from BaseSerializer.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Wire;

namespace Tilewind.Core.Serialization;

/// <summary>Whole messages as bytes and back; a failure is logged and gives nothing.</summary>
public sealed class ProtobufSerializer : BaseSerializer
{
    public TRecord? DeserializeBytes<TRecord, TModel>(byte[] bytes)
        where TRecord : class
        where TModel : TypeModel, new() =>
        Read(() => new TModel().Decode<TRecord>(bytes));

    /// <summary>
    /// Bad or missing Base64 ends here with null, before Read is reached, so this class logs
    /// nothing for it.
    /// </summary>
    public TRecord? DeserializeBase64String<TRecord, TModel>(string? base64)
        where TRecord : class
        where TModel : TypeModel, new() =>
        FromBase64(base64) is { } bytes ? DeserializeBytes<TRecord, TModel>(bytes) : null;

    /// <summary>
    /// The file holds Base64 text, so its bytes are first read as UTF-8 and then decoded a second
    /// time.
    /// </summary>
    public TRecord? DeserializeBase64File<TRecord, TModel>(string filePath)
        where TRecord : class
        where TModel : TypeModel, new() =>
        ReadBytesFromFile(filePath) is { } text
            ? DeserializeBase64String<TRecord, TModel>(System.Text.Encoding.UTF8.GetString(text))
            : null;

    public TRecord? DeserializeFile<TRecord, TModel>(string filePath)
        where TRecord : class
        where TModel : TypeModel, new() =>
        ReadBytesFromFile(filePath) is { } bytes ? DeserializeBytes<TRecord, TModel>(bytes) : null;

    public async Task<TRecord?> DeserializeFileAsync<TRecord, TModel>(string filePath)
        where TRecord : class
        where TModel : TypeModel, new() =>
        await ReadBytesFromFileAsync(filePath) is { } bytes ? DeserializeBytes<TRecord, TModel>(bytes) : null;

    /// <summary>Serialises a table whose entry type the model knows.</summary>
    public byte[]? SerializeTable<TRecord, TModel>(Dictionary<string, TRecord> table)
        where TModel : TypeModel, new() =>
        Write<TRecord>(() => new TModel().EncodeTable(table));

    /// <summary>Deserialises a table whose entry type the model knows.</summary>
    public Dictionary<string, TRecord>? DeserializeTable<TRecord, TModel>(byte[]? bytes)
        where TModel : TypeModel, new() =>
        Read(() => new TModel().DecodeTable<TRecord>(bytes!));

    /// <summary>Decodes Base64. Returns null for invalid input.</summary>
    public static byte[]? FromBase64(string? text)
    {
        // Four characters carry at most three bytes, so this is an upper bound. "TQ==" gets a
        // buffer of three bytes, of which one is written, and the slice below cuts off the rest.
        byte[] bytes = new byte[(text?.Length ?? 0) * 3 / 4];
        return text is not null && Convert.TryFromBase64String(text, bytes, out int length) ? bytes[..length] : null;
    }

    /// <summary>
    /// Takes the decoding as a delegate so that creating the model also runs inside the try block.
    /// Whatever either throws becomes a log entry and null.
    /// </summary>
    private static T? Read<T>(Func<T> decode)
        where T : class
    {
        try
        {
            return decode();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Config, $"Error when deserializing {typeof(T).Name} {failure.Message}");
            return null;
        }
    }
}
