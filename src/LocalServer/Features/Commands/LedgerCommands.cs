/*
 * Records one-time facts in a Ledger kept per player, which Of fetches from the state store by the
 * id of the calling player. The three VIP coin commands share ClaimOnce, which refuses a repeat,
 * while lottery entries and links accept one without an error. Handlers with something to report
 * write it into the message they were given.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Accounts;
using Tilewind.Formats.Messages.Rpc.City;
using Tilewind.Formats.Messages.Rpc.Events;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Commands;

/// <summary>
/// The game server's commands that note a fact about the player. Only the developers' command tester sends them.
/// </summary>
public sealed class LedgerCommands : ServerFeature
{
    private static readonly StateKey<Ledger> s_ledger = new("ledger");

    protected internal override void Register(Routes routes)
    {
        routes.Command<ClaimVIPCoinsForLocation>((call, message) => ClaimOnce(call, $"location/{message.LocationUid}"));
        // A null list claims nothing. The wonders are claimed in list order, and the first that
        // was claimed before ends the command with a refusal.
        routes.Command<ClaimVIPCoinsForWonder>((call, message) =>
            message.WondersUid?.ForEach(wonder => ClaimOnce(call, $"wonder/{wonder}")));
        routes.Command<ExchangeItemForVIPCoins>((call, message) => ClaimOnce(call, $"item/{message.ItemUid}"));
        routes.Command<ParticipateInLottery>((call, message) => Of(call).Lotteries.Add(message.EventId ?? ""));
        routes.Command<GetLotteryParticipation>((call, message) =>
            message.HasParticipated = Of(call).Lotteries.Contains(message.EventId ?? ""));
        // Add returns true only when the link was not in the set yet, so one call both records the
        // use and tells a first use from a repeat.
        routes.Command<SocialUseLink>((call, message) => message.Status = Of(call).UsedLinks.Add(message.LinkUrl ?? "")
            ? SocialUseLinkStatus.SocialUseLinkStatusSuccess
            : SocialUseLinkStatus.SocialUseLinkStatusAlreadyUsed);

        // No command reports a level's score, so no friend has one.
        routes.Command<GetFriendLevelResults>(static (_, message) => message.UserScorePairs = []);

        // The id is a sign-in token, so only its hash is kept, and the identity token not at all.
        routes.Command<SaveAppleData>((call, message) => Of(call).PlatformNames[Accounts.KeyOf(message.AppleId ?? "")] =
            new PlatformName(message.AppleGivenName, message.AppleFamilyName, message.AppleEmail));
        // The hash must be made the same way as in SaveAppleData, or the lookup misses and the
        // command is refused.
        routes.Command<LoadAppleData>((call, message) =>
            (message.AppleGivenName, message.AppleFamilyName, message.AppleEmail) =
                Of(call).PlatformNames.GetValueOrDefault(Accounts.KeyOf(message.AppleId ?? ""))
                ?? throw new Refusal(Reason.MissingRecord, "Nothing is stored for this id"));
    }

    private Ledger Of(ServerCall call) => State.Of(s_ledger, call.Player.Id);

    /// <summary>
    /// The prefix keeps the kinds of claim apart in one set: "location/5" and "item/5" can both be
    /// claimed, each once.
    /// </summary>
    private void ClaimOnce(ServerCall call, string claim) =>
        Refusal.Unless(Of(call).VipClaims.Add(claim), Reason.NotAllowed, "This has been claimed");

    /// <summary>
    /// LoadAppleData takes this record apart by position, and the three strings have the same type,
    /// so a changed order would compile and mix up the answer.
    /// </summary>
    private sealed record PlatformName(string? GivenName, string? FamilyName, string? Email);

    private sealed class Ledger
    {
        public HashSet<string> VipClaims { get; set; } = [];

        public HashSet<string> Lotteries { get; set; } = [];

        public HashSet<string> UsedLinks { get; set; } = [];

        public Dictionary<string, PlatformName> PlatformNames { get; set; } = [];
    }
}
