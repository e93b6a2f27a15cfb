using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Connectivity;

namespace Tilewind.Services.HelpDesk.Messaging;

/// <summary>The client's copy of the conversation with support, which the local server keeps for each account.</summary>
public sealed class SupportConversation : IContextInitializable
{
    public const int LongestMessage = 500;

    private BrainCloudManager _brainCloudManager = null!;
    private string? _token;

    /// <summary>The last message that was not answered, and the number under which the server may have it all the same.</summary>
    private (string Text, int Number)? _unanswered;

    public event Action? Changed;

    /// <summary>The server's latest copy of the conversation; empty while the player is signed out.</summary>
    public ConversationData Data { get; private set; } = new();

    public void InitializeByContext(IContext context) => _brainCloudManager = context.Resolve<BrainCloudManager>();

    /// <summary>Returns false if the server did not answer. If it refused the token, <see cref="Data"/> says so.</summary>
    public Task<bool> SignInAsync(string token)
    {
        _token = token;
        return RefreshAsync(markAsRead: false);
    }

    public void SignOut()
    {
        _token = null;
        Take(new ConversationData());
    }

    /// <summary>Returns false if the server did not answer.</summary>
    public Task<bool> RefreshAsync(bool markAsRead) => CallAsync(text: null, number: 0, markAsRead);

    /// <summary>Returns whether the server has taken the message. Another try with the same text posts it only once.</summary>
    public async Task<bool> SendAsync(string text)
    {
        int number = _unanswered is { } former && former.Text == text ? former.Number : RandomSeeds.Next();
        _unanswered = (text, number);
        if (!await CallAsync(text, number, markAsRead: true) || !Data.IsSignedIn)
            return false;

        _unanswered = null;
        return true;
    }

    private async Task<bool> CallAsync(string? text, int number, bool markAsRead)
    {
        if (_token is not { } token || !ConnectivityStatusManager.ConnectivityReachable)
            return false;

        var answered = new TaskCompletionSource<ConversationData?>();
        _brainCloudManager.RunScript<ConversationResponse>(
            "/helpdesk/Conversation",
            new { token, text, number, read = markAsRead },
            reply => answered.TrySetResult(reply.Response),
            () => answered.TrySetResult(null));

        // An answer that comes after a sign-out belongs to the former account.
        if (await answered.Task is not { } data || token != _token)
            return false;

        Take(data);
        return true;
    }

    private void Take(ConversationData data)
    {
        Data = data;
        Changed?.Invoke();
    }
}
