using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records.Chat;
using Tilewind.Config;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Pays for helping a teammate, and the gifts that teammates share. Both answer a message of the chat.</summary>
/// <remarks>The server takes each claim once, and the message lists the player from then on.</remarks>
internal sealed class TeamClaims(IContext context)
{
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();
    private readonly IChatManager _chatManager = context.Resolve<IChatManager>();
    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly TeamWallet _wallet = new(context);
    private readonly UnansweredClaims _unanswered = new(context, "team_claim_");

    /// <summary>Help for somebody who has left the team is rewarded all the same.</summary>
    public async Task SendHelpAsync(ChatMessage request, Action<bool, string>? callback)
    {
        await NoteAsync(request);
        _brainCloudManager.SendHelp(request, nameof(HelpType.HelpTypeLife), amount: 1, Reward, error =>
        {
            if (error is BCSendHelpError.NotInTeam or BCSendHelpError.MemberDoesntExists)
            {
                Reward();
                return;
            }

            Settle(request, Reward, () => callback?.Invoke(false, "SEND_HELP_ERROR"));
        });

        void Reward()
        {
            PayHelp(request);
            _chatManager.SetLocalHelpSent(request);
            callback?.Invoke(true, "");
        }
    }

    public async Task ClaimGiftAsync(
        ChatMessage gift, string source, Dictionary<string, int> reward, Action<bool, string>? callback)
    {
        await NoteAsync(gift);
        _chatManager.ClaimIap(gift, OnClaimed, () => Settle(gift, OnClaimed, () => callback?.Invoke(false, "")));

        void OnClaimed()
        {
            PayGift(gift, source, reward);
            _chatManager.SetLocalIapClaimed(gift);
            callback?.Invoke(true, "");
        }
    }

    /// <summary>Pays the unanswered claims that the server has taken, by what the chat says, and forgets the others.</summary>
    public void PayUnanswered()
    {
        foreach (string id in _unanswered.List())
        {
            ChatMessage? message = _chatManager.Messages.GetValueOrDefault(id);
            if (message is not null && _chatManager.AlreadySentHelp(message))
                PayHelp(message);
            else if (message is not null && _chatManager.AlreadyClaimedChatMessage(message))
                PayGift(message, SharedGift.SourceOf(message), SharedGift.RewardOf(message, _config));
            else
                _unanswered.Remove(id);
        }
    }

    /// <summary>A claim that the server has taken before is not noted, because it has been paid.</summary>
    private Task NoteAsync(ChatMessage message) =>
        message.Id is null || _chatManager.AlreadySentHelp(message) || _chatManager.AlreadyClaimedChatMessage(message)
            ? Task.CompletedTask
            : _unanswered.AddAsync(message.Id);

    /// <summary>Finds out whether the server has taken a claim although its answer was lost.</summary>
    private void Settle(ChatMessage message, Action pay, Action giveUp)
    {
        string id = message.Id ?? "";
        _chatManager.FetchMessage(fetched => fetched.Id == id, fetched =>
        {
            _unanswered.GiveUp(id);
            bool isTaken = fetched is not null
                && (_chatManager.AlreadySentHelp(fetched) || _chatManager.AlreadyClaimedChatMessage(fetched));
            (isTaken && _unanswered.List().Contains(id) ? pay : giveUp)();
        });
    }

    private void PayHelp(ChatMessage request)
    {
        _unanswered.Remove(request.Id ?? "");
        _wallet.EarnCoins(TeamGifts.HELP_REWARD_AMOUNT, "help", "");
        _accountManager.IncrementHelpCount(1);
    }

    private void PayGift(ChatMessage gift, string source, Dictionary<string, int> reward)
    {
        _unanswered.Remove(gift.Id ?? "");
        _wallet.Earn(reward, "shared_iap", source);
    }
}
