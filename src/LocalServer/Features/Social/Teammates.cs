/*
 * Fills a human's team with life by turning events into timed deeds and carrying them out once
 * they are due. The handlers hooked up in Register do nothing but plan, while CatchUp pulls
 * far-off deeds back, adds chatter, runs the due deeds through Do and then sets who is online. Do
 * can itself plan deeds, as when a request for lives brings help. The state is one Agenda per
 * group id, with the deeds, the next moments for chatter and occasions, and the counter behind
 * Roll.
 */
using FBConfig;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>Lets the computer players in a human's team live: they come online, talk, react, ask, help and join.</summary>
/// <remarks>
/// Each team has an agenda. What a human does puts answers on it, and chatter comes by itself, more of it while the game runs.
/// Gifts and new members come at the same pace whether it runs or not. All of it happens with the time for which it was planned,
/// so a chat also fills while the game is closed. Times are Unix seconds.
/// </remarks>
public sealed class Teammates : ServerFeature
{
    /// <summary>
    /// Doubles as the delay of a greeting. One planned at 100 is due at 104, so its author counts
    /// as typing at once, while a reply due at 108 shows typing from 104.
    /// </summary>
    private const double TypingSeconds = 4;
    private const double ReplySeconds = 8;
    private const double HelpSeconds = 20;
    private const double RecruitSeconds = 40;
    private const double PresenceSeconds = 600;
    private const double OnlineShare = 0.3;
    private const double ChatterSeconds = 900;
    private const double OccasionSeconds = 4 * 3600;
    private const double AwaySeconds = 300;
    private const double AwaySlowdown = 8;
    private const double LongestCatchUpSeconds = 2 * 86400;
    private const double LongestPlanSeconds = 3600;
    private const int RecruitCount = 7;
    private const int GreetingCount = 3;
    private const int ReplyCount = 5;
    private const int SmallTalkCount = 6;

    private static readonly StateKey<Agenda> s_agenda = new("teammates");
    private static readonly string[] s_clips = ["clip:Mate", "clip:Guide"];

    private enum Act
    {
        Greet,
        Reply,
        React,
        Help,
        Claim,
        Recruit,
        Talk,
        Ask,
        Answer,
        Picture,
        Share,
        Gift,
        Turnover,
        Video,
    }

    private Groups Groups => Feature<Groups>();

    private Chat Chat => Feature<Chat>();

    protected internal override void Register(Routes routes)
    {
        Groups.Created += PlanRecruits;
        Groups.Joined += PlanWelcome;
        Chat.PostedByClient += PlanAnswers;
    }

    protected internal override void CatchUp(string profileId)
    {
        if (Groups.FindOf(profileId) is not { } group)
            return;

        Agenda agenda = State.Of(s_agenda, group.Id);
        // Deeds more than an hour ahead are moved to now, and chatter is added, before the loop,
        // so that both can still run in this pass.
        BringForward(agenda);
        PlanChatter(group, agenda);
        string? language = Feature<Accounts>().Find(profileId)?.Language;
        // The earliest due deed is searched anew each time because Do may add more. An Ask planned
        // for 1000 puts help on the agenda from 1020, and if it is now 2000, that help runs in
        // this loop too, in order of time.
        while (agenda.Deeds.Where(deed => deed.Time <= World.Now).MinBy(static deed => deed.Time) is { } deed)
        {
            agenda.Deeds.Remove(deed);
            // A recruit need not be a member yet. Other deeds are dropped if their player has left
            // since the planning.
            if (deed.Act == Act.Recruit || group.FindMember(deed.PlayerId) is not null)
                Do(group, deed, language);
        }

        foreach (string mate in MatesOf(group))
        {
            List<Deed> coming = agenda.Deeds.FindAll(deed => deed.PlayerId == mate);
            bool isTyping = coming.Exists(deed => deed.Act is Act.Greet or Act.Reply && deed.Time - World.Now <= TypingSeconds);
            // The draw holds for a slot of ten minutes: at 1250 the slot is 2, which lasts until
            // 1800. A mate with a deed ahead is online whatever the draw says.
            bool isAround = World.Population.Share(Population.Hash(mate), (ulong)(World.Now / PresenceSeconds)) < OnlineShare;
            Feature<Presence>().Set(mate, isAround || coming.Count > 0, isTyping);
        }
    }

    private List<string> MatesOf(Group group) =>
        [.. group.Members.Select(static member => member.Id).Where(id => World.Population.Find(id) is not null)];

    /// <summary>
    /// Draws from 0 to count - 1, using the group's id and a counter that rises with each call. The
    /// count must be above zero, or the remainder divides by zero.
    /// </summary>
    private int Roll(Group group, int count) =>
        (int)(World.Population.Roll(Population.Hash(group.Id), ++State.Of(s_agenda, group.Id).Rolls) % (ulong)count);

    /// <summary>Plans an act for up to <paramref name="count"/> different teammates, one after the other.</summary>
    private void Plan(Group group, Act act, double start, double step, int count = 1, string? messageId = null)
    {
        // Starts at a random mate and goes round the list, so nobody is picked twice, and the
        // count is cut to the number of mates. With three mates, first = 2, start 100 and step 20,
        // mates 2, 0 and 1 act at 120, 140 and 160. A team without mates gets no deed.
        List<string> mates = MatesOf(group);
        int first = mates.Count == 0 ? 0 : Roll(group, mates.Count);
        for (int i = 0; i < Math.Min(count, mates.Count); i++)
            State.Of(s_agenda, group.Id).Deeds.Add(
                new Deed(start + (step * (i + 1)), act, mates[(first + i) % mates.Count], messageId));
    }

    private void PlanRecruits(Group group)
    {
        // The time adds up, so recruits come 40, 80, 120 seconds from now and the seventh after
        // 280.
        double time = World.Now;
        foreach (ComputerPlayer recruit in World.Population.Pick(group.Id, RecruitCount))
            State.Of(s_agenda, group.Id).Deeds.Add(new Deed(time += RecruitSeconds, Act.Recruit, recruit.Id, null));
    }

    private void PlanWelcome(Group group, GroupMember member)
    {
        // Computer players get no welcome, so a row of recruits does not set off a row of
        // greetings.
        if (World.Population.Find(member.Id) is not null)
            return;

        Plan(group, Act.Greet, World.Now, TypingSeconds);
        Plan(group, Act.Ask, World.Now, 2 * ReplySeconds);
        Plan(group, Act.Answer, World.Now, RecruitSeconds, count: 2);
    }

    private void PlanAnswers(Group group, Chat.Message message)
    {
        switch (message.Type)
        {
            case "AskForLives":
                Plan(group, Act.Help, World.Now, HelpSeconds, ChatActions.MostHelps, message.MsgId);
                break;
            case "IAPShared":
                Plan(group, Act.Claim, World.Now, HelpSeconds, RecruitCount, message.MsgId);
                break;
            case "Attachment" or "IceBreakerAnswer":
                Plan(group, Act.React, World.Now, ReplySeconds, count: 2, message.MsgId);
                break;
            // While a reply is still waiting, further messages plan nothing, so several in a row
            // get one reply. The reaction's count is 0 or 1, so it may not come at all.
            case "Regular" when !State.Of(s_agenda, group.Id).Deeds.Exists(static deed => deed.Act == Act.Reply):
                Plan(group, Act.Reply, World.Now, ReplySeconds);
                Plan(group, Act.React, World.Now, TypingSeconds, Roll(group, 2), message.MsgId);
                break;
        }
    }

    /// <summary>Lets deeds happen now that were planned while the clock was ahead.</summary>
    private void BringForward(Agenda agenda) => agenda.Deeds = agenda.Deeds.ConvertAll(
        deed => deed.Time > World.Now + LongestPlanSeconds ? deed with { Time = World.Now } : deed);

    private void PlanChatter(Group group, Agenda agenda)
    {
        // Repeated entries weight the draw: small talk has 7 of 17, a video 1 of 17.
        ReadOnlySpan<Act> chatter =
        [
            Act.Talk, Act.Talk, Act.Talk, Act.Talk, Act.Talk, Act.Talk, Act.Talk, Act.Ask, Act.Ask, Act.Ask,
            Act.Answer, Act.Answer, Act.Answer, Act.Answer, Act.Picture, Act.Picture, Act.Video,
        ];
        ReadOnlySpan<Act> occasions =
        [
            Act.Gift, Act.Gift, Act.Gift, Act.Gift, Act.Gift, Act.Share, Act.Share, Act.Share, Act.Share, Act.Share, Act.Turnover,
        ];
        // Activity 0 gives a pause of 900 seconds, activity 2 one of 300, or 2400 while away. The
        // maximum keeps a negative activity from making the divisor zero or less.
        double pause = ChatterSeconds / (Math.Max(0, group.Summary.GroupActivity) + 1);
        agenda.NextChatter = PlanUpToNow(group, agenda.NextChatter, chatter, pause, pause * AwaySlowdown);
        agenda.NextOccasion = PlanUpToNow(group, agenda.NextOccasion, occasions, OccasionSeconds, OccasionSeconds);
    }

    /// <summary>Plans a random act for each moment that has come, and returns the next one.</summary>
    private double PlanUpToNow(Group group, double? next, ReadOnlySpan<Act> acts, double pause, double awayPause)
    {
        // Without a stored moment, the first lies one pause ahead. The lower bound skips what is
        // more than two days old, and the upper one pulls back a moment further ahead than one
        // away pause, as after the clock was set back.
        double time = Math.Clamp(next ?? World.Now + pause, World.Now - LongestCatchUpSeconds, World.Now + awayPause);
        while (time <= World.Now)
        {
            Plan(group, acts[Roll(group, acts.Length)], time, step: 0);
            // How late a moment is found decides the pace. With pauses of 900 and 7200, a moment
            // 10000 seconds ago is followed by one 2800 seconds ago and then by one 4400 seconds
            // ahead, which ends the loop.
            time += World.Now - time > AwaySeconds ? awayPause : pause;
        }

        return time;
    }

    private void Do(Group group, Deed deed, string? language)
    {
        ChatActions actions = Feature<ChatActions>();
        // Null if the deed names no message or the chat no longer holds it; React, Help and Claim
        // then do nothing.
        Chat.Message? subject = Chat.MessagesOf(group).FirstOrDefault(message => message.MsgId == deed.MessageId);
        switch (deed.Act)
        {
            case Act.Greet:
                Say("GREETING", GreetingCount);
                break;
            case Act.Reply:
                Say("REPLY", ReplyCount);
                break;
            case Act.Talk:
                Say("TALK", SmallTalkCount);
                break;
            case Act.React when subject is not null:
                actions.ToggleReaction(group, subject, deed.PlayerId, ChatActions.Reactions[Roll(group, 2)]);
                break;
            case Act.Help when subject is not null:
                actions.TryHelp(group, subject, deed.PlayerId);
                break;
            case Act.Claim when subject is not null:
                actions.TryClaim(group, subject, deed.PlayerId);
                break;
            case Act.Ask:
                // The others leave room for the human to help.
                string requestId = Post("", "AskForLives").MsgId;
                Plan(group, Act.Help, deed.Time, HelpSeconds, ChatActions.MostHelps - 2, requestId);
                break;
            case Act.Answer:
                Answer();
                break;
            case Act.Picture:
                PostPicture(isAnimated: Roll(group, 2) == 0);
                break;
            case Act.Video:
                var clip = new { AssetUrl = s_clips[Roll(group, s_clips.Length)], Type = "video" };
                Post("", "Attachment", attachments: new[] { clip });
                break;
            case Act.Share when PickSharedProduct(group) is { } product:
                Post(Feature<Teams>().NameOf(deed.PlayerId), "IAPShared", new { product_id = product });
                break;
            case Act.Gift:
                Post(group.Name, "CommunityGift", new { reward_string = "regular=25" });
                break;
            case Act.Recruit:
                Recruit(group, deed.PlayerId, language);
                break;
            case Act.Turnover when FindQuietest(group) is { } quietest:
                // The mate named in the deed is not the one who goes. Removing the quietest before
                // recruiting frees a place in a full team, and the new id gives Pick another seed
                // each time.
                Chat.Post(group, quietest, Feature<Teams>().NameOf(quietest), "KickInactiveFromTeam", time: deed.Time);
                Feature<Presence>().Set(quietest, isOnline: false);
                Groups.Remove(group, quietest);
                Recruit(group, World.Population.Pick(World.NewId(), 1).First().Id, language);
                break;
        }

        Chat.Message Post(string? text, string type, object? properties = null, object? attachments = null) =>
            Chat.Post(group, deed.PlayerId, text, type, properties, attachments, deed.Time);

        void Say(string kind, int count) =>
            Post(World.Tables.Text(language, $"TEAMMATE_{kind}_{Roll(group, count) + 1}"), "Regular");

        void Answer()
        {
            // The day comes from the deed's time, so an answer made up for later belongs to the
            // question of the day for which it was planned. Message dates are milliseconds, hence
            // the division below.
            DateOnly day = IceBreakers.DayAt(deed.Time);
            bool hasAnswered = Chat.MessagesOf(group).Any(message => message.Type == "IceBreakerAnswer"
                && message.From.Id == deed.PlayerId
                && IceBreakers.DayAt(message.Date / 1000.0) == day);
            string? text = World.Tables.Text(language, IceBreakers.AnswerOf(day, Roll(group, IceBreakers.AnswerCount)));
            if (!hasAnswered)
                Post(text, "IceBreakerAnswer", new { ice_breaker_question_uid = IceBreakers.UidOf(day) });
        }

        void PostPicture(bool isAnimated)
        {
            string cover = Feature<Files>().Add(group.Id, "seascape.png", Seascape.Png());
            var attachment = new
            {
                AssetUrl = isAnimated ? Feature<Files>().Add(group.Id, "seascape.gif", Seascape.Gif()) : cover,
                ThumbUrl = cover,
                Type = isAnimated ? "gif" : "image",
                OriginalWidth = Seascape.Width,
                OriginalHeight = Seascape.Height,
            };
            Post("", "Attachment", attachments: new[] { attachment });
        }
    }

    /// <summary>Returns the teammate who has been silent for longest; null if there are only leaders.</summary>
    private string? FindQuietest(Group group)
    {
        List<string> mates = MatesOf(group);
        // The last sign is the later of joining and the last message, so a newcomer who has said
        // nothing yet is not the first to go.
        return group.Members.Where(member => member.Role == GroupRole.Member && mates.Contains(member.Id)).MinBy(LastSign)?.Id;

        long LastSign(GroupMember member) => Math.Max(
            member.JoinedAt, Chat.MessagesOf(group).LastOrDefault(message => message.From.Id == member.Id)?.Date ?? 0);
    }

    private string? PickSharedProduct(Group group)
    {
        string[] products =
        [
            .. World.Tables.Rows<IAPStoreMarketItemConfig>()
                .Where(static product => !string.IsNullOrEmpty(product.Value.SocialSharedReward))
                .Select(static product => product.Key),
        ];
        // Null skips both a roll over zero products and the Share case in Do.
        return products.Length == 0 ? null : products[Roll(group, products.Length)];
    }

    private void Recruit(Group group, string playerId, string? language)
    {
        // Checked when the deed runs, because the team may have filled up or closed since it was
        // planned, or the player may have found another team. The deed then ends without a trace.
        bool hasRoom = group.IsOpen && group.Members.Count < Group.MostMembers;
        if (!hasRoom || group.Banned.Contains(playerId) || Groups.FindOf(playerId) is not null)
            return;

        Groups.Join(group, playerId);
        // Two members means that the recruit is the leader's first teammate at this moment.
        if (group.Members.Count == 2)
            Chat.Post(group, playerId, World.Tables.Text(language, "TEAMMATE_LEADER_TIP"), "LeaderOnlyMessage");
    }

    /// <summary>
    /// MessageId names the message that React, Help and Claim act on, and is null for the other
    /// acts.
    /// </summary>
    private sealed record Deed(double Time, Act Act, string PlayerId, string? MessageId);

    private sealed class Agenda
    {
        public List<Deed> Deeds { get; set; } = [];

        /// <summary>
        /// Null until chatter is first planned; afterwards the first moment that had not yet come
        /// at the last catch-up.
        /// </summary>
        public double? NextChatter { get; set; }

        public double? NextOccasion { get; set; }

        /// <summary>Counts the random choices, so that each gets another number.</summary>
        public ulong Rolls { get; set; }
    }
}
