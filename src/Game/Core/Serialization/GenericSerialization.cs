using MessagePack;
using MessagePack.Resolvers;

namespace Tilewind.Core.Serialization;

/// <summary>Whole objects as bytes or text and back, whatever their types.</summary>
/// <remarks>It needs code emitted at run time, which the published program has turned off (<c>DynamicCodeSupport</c>).</remarks>
public static class GenericSerialization
{
    private static readonly MessagePackSerializerOptions s_options = new GameTypesOnly();

    public static byte[] ObjectToByteArray(object obj) => MessagePackSerializer.Serialize(obj, s_options);

    public static object? ByteArrayToObject(byte[] arrBytes) => MessagePackSerializer.Deserialize<object?>(arrBytes, s_options);

    public static string ObjectToBase64(object obj) => Convert.ToBase64String(ObjectToByteArray(obj));

    public static object? Base64ToObject(string? base64) =>
        string.IsNullOrEmpty(base64) ? null : ByteArrayToObject(Convert.FromBase64String(base64));

    /// <summary>The bytes name the types to make, so only the game's own, plain values and collections are allowed.</summary>
    private sealed class GameTypesOnly()
        : MessagePackSerializerOptions(
            TypelessContractlessStandardResolver.Options.WithSecurity(MessagePackSecurity.UntrustedData))
    {
        public override void ThrowIfDeserializingTypeIsDisallowed(Type type)
        {
            if (!IsAllowed(type))
                throw new MessagePackSerializationException($"Objects of type {type} are not read");
        }

        private static bool IsAllowed(Type type)
        {
            if (type.IsArray)
                return IsAllowed(type.GetElementType()!);

            bool isAllowedItself = type.Assembly == typeof(GenericSerialization).Assembly
                || type.IsPrimitive
                || type == typeof(object)
                || type == typeof(string)
                || type.Namespace == typeof(List<>).Namespace;

            return isAllowedItself && type.GenericTypeArguments.All(IsAllowed);
        }
    }
}
