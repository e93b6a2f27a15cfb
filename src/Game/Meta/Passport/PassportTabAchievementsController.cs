/*
 * Connects the page's claim button to QuestManager while the page is shown.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Passport.Views;
using Tilewind.Meta.Quests;

namespace Tilewind.Meta.Passport;

public sealed class PassportTabAchievementsController : PassportTabController<PassportTabAchievementsView>
{
    private QuestManager _questManager = null!;

    protected override void OnContextInitialized(IContext context) => _questManager = context.Resolve<QuestManager>();

    protected override void OnShow()
    {
        // Detaching first keeps a repeated show from claiming twice for one tap.
        OnHide();
        InternalView.ClaimButtonClicked += OnClaimButtonClicked;
    }

    protected override void OnHide() => InternalView.ClaimButtonClicked -= OnClaimButtonClicked;

    private void OnClaimButtonClicked(QuestObjectiveConfig objective)
    {
        PassportModalController.LogTapEvent();
        AudioProxy.PlaySound("ClaimOrRevealButtonTap");
        // The claim has to come before the refresh, which reads each rank's state from the quest
        // again.
        _questManager.ClaimObjective(objective);
        InternalView.RefreshRanksQuest();
    }
}
