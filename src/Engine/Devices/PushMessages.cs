using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>
/// Holds the push token and the incoming push messages. The push service sets the token and shows the notifications.
/// </summary>
public static class PushMessages
{
    private static readonly ProcessValue<string> s_token = new("");
    private static readonly ProcessValue<bool> s_exportsDeliveryMetrics = new(false);
    private static readonly ProcessValue<Listeners<string>> s_tokenChanged =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>(), endsWithScene: true);

    private static readonly ProcessValue<Listeners<PushMessage>> s_received =
        ProcessValue<Listeners<PushMessage>>.MadeBy(static () => new Listeners<PushMessage>(), endsWithScene: true);

    /// <summary>The device's address at the push service; empty without one.</summary>
    public static string Token
    {
        get => s_token.Value;
        set
        {
            s_token.Value = value;
            TokenChanged.Raise(value);
        }
    }

    /// <summary>Whether the push service may keep statistics about its deliveries.</summary>
    public static bool ExportsDeliveryMetrics
    {
        get => s_exportsDeliveryMetrics.Value;
        set => s_exportsDeliveryMetrics.Value = value;
    }

    public static Listeners<string> TokenChanged => s_tokenChanged.Value;

    public static Listeners<PushMessage> Received => s_received.Value;

    public static Task<bool> RequestPermission() => Task.FromResult(true);

    public static Task<string> GetToken() => Task.FromResult(Token);
}
