using System.Collections.Specialized;
using System.Web;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>Gift links: the welcome gift, links that an operator makes, and the gift cards that players send.</summary>
/// <remarks>
/// A link with limited uses reserves one for each player who finds it valid, so that two who open it together can't both get it.
/// </remarks>
public sealed class Links : ServerFeature
{
    private const string GiftAddress = "tilewind://gift?uid=";

    // This link gives every player the same gift, once.
    private const string WelcomeUid = "welcome";
    private const string WelcomeReward = "regular=200,bomb=1";
    private const string GiftCardWord = "buddygift";
    private const int LongestUrl = 4096;

    /// <summary>For how long after its first sign-in an account counts as new.</summary>
    private const long NewAccountMilliseconds = 60 * 60 * 1000;

    private static readonly StateKey<Dictionary<string, Link>> s_links = new("links");

    public enum Status
    {
        Success = 0,
        AlreadyUsed = 1,
        MaxReached = 2,
        Expired = 3,
        WrongUser = 4,
        NotFound = 5,
        NotFirstLogin = 6,
    }

    private Dictionary<string, Link> All => State.Shared(s_links);

    /// <summary>Creates a gift link and returns its URL, which does not reveal the reward.</summary>
    /// <param name="reward">As in "regular=100,bomb=2".</param>
    /// <param name="limits">Null lets every player use the link once.</param>
    public string MakeGift(string reward, Limits? limits = null)
    {
        string uid = World.NewId();
        All[uid] = NewGift(uid, reward, limits ?? new Limits());
        return GiftAddress + uid;
    }

    /// <summary>Makes the link of a gift card that a computer player sends, for a row of the store's table.</summary>
    public string MakeGiftCard(ComputerPlayer sender, string packUid)
    {
        string uid = World.NewId();
        string url = $"tilewind://{GiftCardWord}?feature={GiftCardWord}&uid={uid}&from_uid={sender.Id}"
            + $"&from_avatar={Uri.EscapeDataString(sender.Avatar)}&from_name={Uri.EscapeDataString(sender.Name)}"
            + $"&iap_uid={Uri.EscapeDataString(packUid)}";
        All[uid] = NewGiftCard(url, sender.Id);
        return url;
    }

    protected internal override void Register(Routes routes)
    {
        routes.Script("/deeplinks/IsLinkValid", call => Use(call, consumes: false));
        routes.Script("/deeplinks/ConsumeLink", call => Use(call, consumes: true));
        routes.Script("/deeplinks/RegisterLink", RegisterGiftCard);
    }

    private static Link NewGift(string uid, string reward, Limits limits) =>
        new($"{GiftAddress}{uid}&reward={Uri.EscapeDataString(reward)}", SenderId: null, limits);

    private static Link NewGiftCard(string url, string senderId) => new(url, senderId, new Limits { MaxUses = 1 });

    private static object Answer(Status status, Link? link) =>
        new { LinkStatus = (int)status, Deeplink = status == Status.Success ? link?.Url : null };

    /// <summary>Clients may register only gift cards of their own; a gift with a free reward needs an operator.</summary>
    private object RegisterGiftCard(ServerCall call)
    {
        string url = call.Text("deeplink");
        Uri.TryCreate(url, UriKind.Absolute, out Uri? address);
        Refusal.Unless(address is not null && url.Length <= LongestUrl, Reason.BadInput, "That is no link");

        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        string uid = query["uid"] ?? "";
        bool isGiftCard = query["feature"] == GiftCardWord && Guid.TryParse(uid, out _)
            && !url.Contains("reward=", StringComparison.Ordinal) && query["reward"] is null;
        Refusal.Unless(isGiftCard, Reason.BadInput, "That is no gift card");
        if (query["from_uid"] != call.Player.Id)
            return Answer(Status.WrongUser, link: null);

        All.TryAdd(uid, NewGiftCard(url, call.Player.Id));
        return Answer(All[uid].Url == url ? Status.Success : Status.AlreadyUsed, All[uid]);
    }

    /// <summary>Consuming a link twice changes nothing.</summary>
    private object Use(ServerCall call, bool consumes)
    {
        string uid = call.Text("uid");
        if (uid == WelcomeUid)
            All.TryAdd(uid, NewGift(uid, WelcomeReward, new Limits()));

        if (!All.TryGetValue(uid, out Link? link))
            return Answer(Status.NotFound, link);

        Status status = Check(link, call.Player);
        if (status == Status.Success)
            link.HasConsumed[call.Player.Id] = consumes;

        return Answer(status, link);
    }

    private Status Check(Link link, Account player)
    {
        // A player who holds a use keeps it, even after the link has expired.
        if (link.HasConsumed.TryGetValue(player.Id, out bool hasConsumed))
            return hasConsumed ? Status.AlreadyUsed : Status.Success;

        Limits limits = link.Limits;
        if (link.SenderId == player.Id || (limits.RecipientId ?? player.Id) != player.Id)
            return Status.WrongUser;

        if (World.Now >= limits.ExpiresAt)
            return Status.Expired;

        if (limits.IsForNewPlayers && World.NowMilliseconds - player.CreatedAt > NewAccountMilliseconds)
            return Status.NotFirstLogin;

        return link.HasConsumed.Count >= limits.MaxUses ? Status.MaxReached : Status.Success;
    }

    /// <summary>Restricts who may use a link. Null means no limit.</summary>
    public sealed record Limits
    {
        /// <summary>How many players may use it.</summary>
        public int? MaxUses { get; init; }

        /// <summary>Unix seconds.</summary>
        public double? ExpiresAt { get; init; }

        /// <summary>The profile id of the only player who may use it.</summary>
        public string? RecipientId { get; init; }

        public bool IsForNewPlayers { get; init; }
    }

    private sealed record Link(string Url, string? SenderId, Limits Limits)
    {
        /// <summary>Has an entry for the profile id of each player who holds a use.</summary>
        public Dictionary<string, bool> HasConsumed { get; init; } = [];
    }
}
