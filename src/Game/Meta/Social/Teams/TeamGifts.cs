using System.Text.Json;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Records.Entities;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Lives;
using Tilewind.Meta.TeamEvents;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Handles the gifts between teammates: lives, shared purchases and nudges.</summary>
/// <param name="onRequestStateChanged">Runs whenever <see cref="CanAskForLives"/> may have changed.</param>
public sealed class TeamGifts(IContext context, Action onRequestStateChanged)
{
    public const int HELP_REWARD_AMOUNT = 5;

    private const int AskForLivesCooldownFallback = 21600;
    private const int NudgeCooldownPeriodFallback = 604800;

    /// <summary>Seconds by which the game's idea of the server's time may be behind.</summary>
    private const double ClockTolerance = 60;

    private const string LifeHelp = nameof(HelpType.HelpTypeLife);

    /// <summary>There is one request at a time, so its claim to a free life needs no id of its own.</summary>
    private const string RequestId = "request";

    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly TimeManager _timeManager = context.Resolve<TimeManager>();
    private readonly ILivesManager _livesManager = context.Resolve<ILivesManager>();
    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();
    private readonly IChatManager _chatManager = context.Resolve<IChatManager>();
    private readonly ITeamEventManager _teamEventManager = context.Resolve<ITeamEventManager>();
    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly TeamClaims _claims = new(context);
    private readonly UnansweredClaims _freeLives = new(context, "free_life_");
    private int? _askForLivesCooldownPeriod;
    private bool _forceCanAskForLives;

    /// <summary>A nudge has left and is not answered yet.</summary>
    private bool _isNudging;

    /// <summary>In seconds. Setting it overrides the configuration, for debugging.</summary>
    public int AskForLivesCooldownPeriod
    {
        get => _askForLivesCooldownPeriod ?? ReadCooldown(static row => row.AskForLivesCooldown, AskForLivesCooldownFallback);
        set => _askForLivesCooldownPeriod = value;
    }

    /// <summary>In seconds.</summary>
    public int NudgeCooldownPeriod => ReadCooldown(static row => row.NudgeCooldown, NudgeCooldownPeriodFallback);

    public double SecondsToNextRequest => Save.LastAskHelpTimestamp + AskForLivesCooldownPeriod - Now;

    public double SecondsToNextNudge => Save.LastNudgeTimestamp + NudgeCooldownPeriod - Now;

    public bool CanAskForLives => _forceCanAskForLives || (!_livesManager.HasMaxLives && SecondsToNextRequest <= 0);

    public bool CanNudgeTeamCoop =>
        _teamEventManager.GetHighestPriorityEvent() is TeamCoopEvent { Joined: true, Finished: false, Completed: false } coop
        && coop.ShouldShowIcon
        && SecondsToNextNudge <= 0
        && !_isNudging;

    private PBPlayer Save => _playerManager.Player!.PlayerDO;

    private double Now => _timeManager.CurrentTimeStamp();

    public void SetForceCanAskForLives(bool value)
    {
        _forceCanAskForLives = value;
        onRequestStateChanged();
    }

    /// <summary>The cooldown starts at once, and is taken back if the post fails.</summary>
    public void AskForLives(Action<bool>? callback, string? localMessageId)
    {
        if (!CanAskForLives)
        {
            callback?.Invoke(false);
            return;
        }

        SetForceCanAskForLives(false);
        Log("ask");
        ProcessAskForLivesServerLogic(callback, localMessageId).Forget();
    }

    /// <summary>Starts the cooldown for a request that the player has made on another device.</summary>
    public void UpdateLastAskHelpTimeIfNeeded()
    {
        if (SecondsToNextRequest <= 0 && FindLastRequest() is var newest && newest > Save.LastAskHelpTimestamp)
            SetLastRequest(newest);
    }

    public void SendHelp(ChatMessage message, Action<bool, string>? callback)
    {
        Log("help");
        _claims.SendHelpAsync(message, callback).Forget();
    }

    public void ClaimIap(ChatMessage message, string productUid, Dictionary<string, int> reward, Action<bool, string>? callback) =>
        _claims.ClaimGiftAsync(message, productUid, reward, callback).Forget();

    /// <summary>Pays what the server has granted while no answer arrived, because the program had ended or was offline.</summary>
    public void PayUnansweredClaims()
    {
        _claims.PayUnanswered();
        if (_freeLives.List().Length == 0)
            return;

        // The pause was saved before the request left, which may never have arrived.
        SetLastRequest(FindLastRequest());
        if (SecondsToNextRequest > 0)
            GrantFreeLife();
        else
            _freeLives.Remove(RequestId);
    }

    /// <summary>Fetches the lives that teammates have sent.</summary>
    public void RefreshGifts() => _brainCloudManager.GetEntities(
        BCEntityTypes.Gift,
        entities => ApplyGifts(entities ?? []).Forget(),
        static () => QzvDebug.LogWarningFormat("Failed to get {0} entities", nameof(BCEntityTypes.Gift)));

    public void NudgeTeamCoop(Action<bool, string>? callback)
    {
        if (!CanNudgeTeamCoop)
        {
            callback?.Invoke(false, "TEAMS_NUDGE_COOLDOWN_ERROR");
            return;
        }

        Log("nudge");
        double now = Now;
        var request = new ChatMessageRequest
        {
            MessageType = nameof(MessageType.NudgeTeamEvent),
            Text = "NudgeTeamEventMessage from " + _brainCloudManager.ProfileId,
            AdditionalProperties = new() { ["team_event_uid"] = _teamEventManager.GetHighestPriorityEvent()!.Uid },
        };
        _isNudging = true;
        _chatManager.SendMessage(request, OnPosted, OnFailure);

        void OnFailure()
        {
            _isNudging = false;
            callback?.Invoke(false, "TEAMS_NUDGE_ERROR");
        }

        void OnPosted()
        {
            _isNudging = false;
            Save.LastNudgeTimestamp = now;
            if (!_chatManager.IsChatConnected())
                _chatManager.AddLocalMessage(MessageType.NudgeTeamEvent);

            callback?.Invoke(true, "");
            _playerManager.MarkDirty(force: true);
        }
    }

    private static void Log(string action) => Analytics.LogEvent(new SocialEngagementEvent("gift", action));

    /// <summary>Null for an entity that is no gift of lives.</summary>
    private static int? LivesOf(BCEntity entity)
    {
        try
        {
            return entity.Data?.Deserialize<BCGiftEntityData>(
                GameJson.Options) is { GiftType: LifeHelp } gift ? gift.Amount : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Deletes the entities only after the lives are saved; their creation time keeps them from counting twice.
    /// </summary>
    private async Task ApplyGifts(BCEntity[] entities)
    {
        BCEntity[] gifts = [.. entities.Where(static entity => LivesOf(entity) is not null)];
        if (gifts.Length == 0)
            return;

        IPlayer player = _playerManager.Player!;
        double lastApplied = player.LastAppliedGiftEntity.GetValueOrDefault(LifeHelp);

        // A mark from a session with the clock ahead says nothing of the gifts that came since.
        double present = (Now + ClockTolerance) * 1000;
        BCEntity[] fresh = Array.FindAll(
            gifts, gift => gift.CreatedAt > lastApplied || (gift.CreatedAt <= present && present < lastApplied));
        Array.ForEach(fresh, static _ => Log("accept"));
        int lives = fresh.Sum(static gift => LivesOf(gift) ?? 0);
        if (lives > 0)
        {
            player.LastAppliedGiftEntity[LifeHelp] = fresh.Max(static gift => gift.CreatedAt);
            _accountManager.Profile.HelpsReceived = Save.Stats!.TotalHelpsReceivedCount += lives;
            GrantLives(lives, "accept");
        }

        if ((await _playerManager.TryToSave(force: true)).IsStored)
            Array.ForEach(gifts, gift => _brainCloudManager.DeleteEntity(gift, null, null));
    }

    /// <summary>Returns when the player's newest request in the chat was posted, in Unix seconds; 0 without one.</summary>
    private long FindLastRequest() => _chatManager.Messages.Values
        .Where(message => message.GetMessageType() == MessageType.AskForLives && _chatManager.IsLocalUser(message.Sender?.Id))
        .Max(static message => (long?)message.CreatedAt) ?? 0;

    private async Task ProcessAskForLivesServerLogic(Action<bool>? callback, string? localMessageId)
    {
        double previousRequest = Save.LastAskHelpTimestamp;
        SetLastRequest(Now);
        await _freeLives.AddAsync(RequestId);
        var request = new ChatMessageRequest
        {
            MessageType = nameof(MessageType.AskForLives),
            Text = "AskForLivesMessage from " + _accountManager.Profile.Name,
            AdditionalProperties = new() { [ChatProperties.LocalMessageId] = localMessageId },
        };
        _chatManager.SendMessage(request, OnPosted, () =>
        {
            // If the request has arrived all the same, the chat will show it when it connects again.
            _freeLives.GiveUp(RequestId);
            SetLastRequest(previousRequest);
            callback?.Invoke(false);
        });

        void OnPosted()
        {
            GrantFreeLife();
            callback?.Invoke(true);
        }
    }

    /// <summary>A request brings a life at once if the player has none to play with.</summary>
    private void GrantFreeLife()
    {
        _freeLives.Remove(RequestId);
        if (_livesManager.CanPlayLevel)
            return;

        GrantLives(1, "accept_free");
        Log("accept_free");
    }

    private void GrantLives(int count, string item) => _livesManager.AddLife(
        new LivesData { Count = count, IsIgnoreCap = true, Category = TeamWallet.Category, Family = "gifts", Item = item });

    private void SetLastRequest(double time)
    {
        Save.LastAskHelpTimestamp = time;
        _playerManager.MarkDirty(force: true);
        onRequestStateChanged();
    }

    private int ReadCooldown(Func<SocialConfig, int> read, int fallback) =>
        _config.TryGetDefaultFromDictionary<SocialConfig>() is var row && !row.IsNull() && read(row) >= 1 ? read(row) : fallback;
}
