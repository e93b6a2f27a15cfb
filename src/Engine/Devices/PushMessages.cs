using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>From servers. A desktop has no address for them: nothing arrives, and questions are answered at once.</summary>
public static class PushMessages
{
    private static readonly ProcessValue<string> s_token = new("");
    private static readonly ProcessValue<Listeners<string>> s_tokenChanged =
        ProcessValue<Listeners<string>>.MadeBy(static () => new Listeners<string>(), endsWithScene: true);

    private static readonly ProcessValue<Listeners<PushMessage>> s_received =
        ProcessValue<Listeners<PushMessage>>.MadeBy(static () => new Listeners<PushMessage>(), endsWithScene: true);

    /// <summary>The device's address; a test gives one by setting it.</summary>
    public static string Token
    {
        get => s_token.Value;
        set
        {
            s_token.Value = value;
            TokenChanged.Raise(value);
        }
    }

    public static Listeners<string> TokenChanged => s_tokenChanged.Value;

    public static Listeners<PushMessage> Received => s_received.Value;

    public static Task<bool> RequestPermission() => Task.FromResult(true);

    public static Task<string> GetToken() => Task.FromResult(Token);
}
