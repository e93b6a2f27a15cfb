/*
 * Opens the root table of a configuration from bytes, a file or Base64 text, and gives null where
 * that fails. The file and Base64 methods only obtain the bytes; DeserializeBytes then opens them
 * and logs a failure.
 */
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Files;

/// <summary>Opens configuration files. A damaged one is logged and counts as missing.</summary>
public sealed class FlatbufferSerializer : BaseSerializer
{
    /// <summary>Opens the root table in place. The caller must not change the bytes afterwards.</summary>
    public T? DeserializeBytes<T>(byte[]? bytes)
        where T : struct, IConfigTable
    {
        // Only the two exception types named below turn into null; any other reaches the caller.
        try
        {
            return TableFile.Open<T>(bytes!);
        }
        catch (Exception failure) when (failure is InvalidDataException or ArgumentNullException)
        {
            QzvDebug.LogErrorFormat(LogCat.Config, "Error when deserializing {0}: {1}", typeof(T).Name, failure.Message);
            return null;
        }
    }

    /// <summary>
    /// When the read yields null, the result is null and DeserializeBytes is not called.
    /// </summary>
    public T? DeserializeFile<T>(string filePath)
        where T : struct, IConfigTable =>
        ReadBytesFromFile(filePath) is { } bytes ? DeserializeBytes<T>(bytes) : null;

    public async Task<T?> DeserializeFileAsync<T>(string filePath)
        where T : struct, IConfigTable =>
        await ReadBytesFromFileAsync(filePath) is { } bytes ? DeserializeBytes<T>(bytes) : null;

    /// <summary>
    /// Text that cannot be decoded leaves bytes null. If decoding works but the table does not
    /// open, bytes is still filled, so check the returned table and not bytes.
    /// </summary>
    public T? DeserializeBase64String<T>(string? configBase64, out byte[]? bytes)
        where T : struct, IConfigTable
    {
        bytes = null;
        try
        {
            bytes = Convert.FromBase64String(configBase64!);
        }
        catch (Exception failure) when (failure is FormatException or ArgumentNullException)
        {
            QzvDebug.LogErrorFormat(LogCat.Config, "Error when deserializing {0} {1}", typeof(T).Name, failure.Message);
            return null;
        }

        return DeserializeBytes<T>(bytes);
    }
}
