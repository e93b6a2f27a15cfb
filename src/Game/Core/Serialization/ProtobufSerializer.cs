using Tilewind.App.Logging;
using Tilewind.Formats.Wire;

namespace Tilewind.Core.Serialization;

/// <summary>Whole messages as bytes and back; a failure is logged and gives nothing.</summary>
public sealed partial class ProtobufSerializer
{
    public byte[]? SerializeToBytes<TRecord, TModel>(TRecord record)
        where TRecord : class
        where TModel : TypeModel, new()
    {
        try
        {
            return new TModel().Encode(record);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Config, $"Failed to serialize {typeof(TRecord).Name} {failure.Message}");
            return null;
        }
    }

    public TRecord? DeserializeBytes<TRecord, TModel>(byte[] bytes)
        where TRecord : class
        where TModel : TypeModel, new()
    {
        try
        {
            return new TModel().Decode<TRecord>(bytes);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Config, $"Error when deserializing {typeof(TRecord).Name} {failure.Message}");
            return null;
        }
    }
}
