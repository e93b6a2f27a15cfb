using MessagePack;

namespace Tilewind.Core.Serialization;

/// <summary>Sets how the game reads and writes MessagePack; to be called once, before the first scene.</summary>
public static class MessagePackBootstrap
{
    public static void Init()
    {
        // The standard resolver finds the formatters that the compiler writes for the game's own types.
        MessagePackSerializer.DefaultOptions =
            MessagePackSerializerOptions.Standard.WithSecurity(MessagePackSecurity.UntrustedData);

        EngineLog.Info($"[MP] Registered resolver chain: {MessagePackSerializer.DefaultOptions.Resolver}");
    }
}
