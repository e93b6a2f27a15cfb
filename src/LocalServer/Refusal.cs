using System.Diagnostics.CodeAnalysis;

namespace Tilewind.LocalServer;

/// <summary>Thrown by a handler to refuse a call. The client receives the reason code and the message.</summary>
public sealed class Refusal(int reasonCode, string message) : Exception(message)
{
    public int ReasonCode { get; } = reasonCode;

    public static void Unless([DoesNotReturnIf(false)] bool condition, int reasonCode, string message)
    {
        if (!condition)
            throw new Refusal(reasonCode, message);
    }
}
