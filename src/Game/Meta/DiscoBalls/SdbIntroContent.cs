/*
 * Reads the streak from SdbManager each time it is enabled and turns it into a bar and a matching
 * text. The text keys and the two counts are virtual, so a subclass can show another streak with
 * the same logic.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Progress;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Shows the wins of a streak on a divided bar, and says how many are missing.</summary>
public class SdbIntroContent : ContextedUiBehaviour
{
    [Authored]
    internal DividedBar _progressBar = null!;

    [Authored]
    internal LocalizedTextPro _progressText = null!;

    private SdbManager _sdbManager = null!;

    protected virtual string BeatLevelsKey => "SDB_BEAT_LEVELS";

    protected virtual string BeatMoreLevelsKey => "SDB_BEAT_MORE_LEVELS";

    protected virtual string BeatOneMoreLevelKey => "SDB_BEAT_ONE_MORE_LEVEL";

    protected virtual string CompletedKey => "SDB_COMPLETED";

    protected virtual int CurrentWinCount => _sdbManager.CurrentWinCount;

    protected virtual int TotalWinsCount => _sdbManager.TotalWinsCount;

    public void Setup(int current, int total)
    {
        // Keeps the bar valid when the total is 0 or the count exceeds it. Of 5 wins, 0 gives
        // BeatLevelsKey with 5, 3 gives BeatMoreLevelsKey with 2, 4 gives BeatOneMoreLevelKey and
        // 5 gives CompletedKey.
        total = Math.Max(total, 1);
        current = Math.Clamp(current, 0, total);
        _progressBar.SetProgress(current, total);
        int missing = total - current;
        if (missing > 1)
            _progressText.SetTextId(current == 0 ? BeatLevelsKey : BeatMoreLevelsKey, [missing]);
        else
            _progressText.SetTextId(missing == 1 ? BeatOneMoreLevelKey : CompletedKey);
    }

    protected override void InitWithContextInternal(IContext context) => _sdbManager = context.Resolve<SdbManager>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        // The counts come from the manager, which is there only after initialization.
        if (Initialized)
            Setup(CurrentWinCount, TotalWinsCount);
    }
}
