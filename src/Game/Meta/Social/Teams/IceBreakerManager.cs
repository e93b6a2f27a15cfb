/*
 * Keeps the configured questions sorted by date and finds the one dated for the current, shifted
 * day. The list is rebuilt at initialization and after config updates that concern it, while the
 * answered state is a single uid in the player's data.
 */
using Core.Configs;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Meta.Calendar;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Picks the question of the day for the team chat. The day changes at 20:00 UTC.</summary>
public sealed class IceBreakerManager : IContextInitializable, IContextReleasable
{
    private const int HoursAheadOfUtc = 4;

    private List<IceBreakerQuestion> _questions = [];
    private TimeManager _timeManager = null!;
    private IPlayerManager _playerManager = null!;

    public bool IsTodayQuestionAnswered => GetTodayQuestion() is { } question && IsAnswered(question);

    /// <summary>
    /// Four hours are added before the time is cut off: 19:59 on the 5th becomes 23:59 and stays
    /// the 5th, while 20:00 becomes midnight of the 6th.
    /// </summary>
    private DateTime Today => _timeManager.GetCurrentDateTime().AddHours(HoursAheadOfUtc).Date;

    public void InitializeByContext(IContext context)
    {
        // Removing first leaves one subscription if initialization is repeated.
        Config.Config.OnConfigUpdated -= UpdateConfigs;
        Config.Config.OnConfigUpdated += UpdateConfigs;
        _timeManager = context.Resolve<TimeManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        // Turns the next day's start back into real time: on the 5th, midnight of the 6th less
        // four hours is 20:00 on the 5th.
        context.Resolve<ICalendar>().AddDates(() => [Today.AddDays(1).AddHours(-HoursAheadOfUtc).ToUnixTimeSeconds()]);
        UpdateConfigs(context.Resolve<IConfig>(), null);
    }

    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= UpdateConfigs;

    /// <summary>Null on a day without a question.</summary>
    public IceBreakerQuestion? GetTodayQuestion() => _questions.Find(question => question.DateTime == Today);

    /// <summary>The question of any day that is still configured, or null.</summary>
    public IceBreakerQuestion? Find(string? uid) => _questions.Find(question => question.Uid == uid);

    /// <summary>
    /// Only the latest answered uid is kept, so answering a new question makes older ones count as
    /// unanswered.
    /// </summary>
    public bool IsAnswered(IceBreakerQuestion question) => _playerManager.Player!.PlayerDO.LastClaimedIceBreaker == question.Uid;

    public void MarkAsAnswered(IceBreakerQuestion question)
    {
        _playerManager.Player!.PlayerDO.LastClaimedIceBreaker = question.Uid;
        _playerManager.MarkDirty(force: true);
    }

    private void UpdateConfigs(IConfig config, IReadOnlySet<Type>? changedTypes)
    {
        // A null set passes, as in the first load; only a set without this type is skipped.
        if (changedTypes?.Contains(typeof(IceBreakerConfig)) == false)
            return;

        IDictionary<string, IceBreakerConfig>? table = config.Get<IceBreakerConfig>();
        IceBreakerConfig[] rows = [.. table?.Values ?? [], .. (table as IHasAddedRows<IceBreakerConfig>)?.AddedRows ?? []];
        // A question with an unreadable date holds the default date, so it sorts first and never
        // matches today.
        _questions = [.. rows.Select(static row => new IceBreakerQuestion(row)).OrderBy(static question => question.DateTime)];
    }
}
