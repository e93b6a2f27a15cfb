using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Meta.Passport.Views;
using Tilewind.Meta.Quests;

namespace Tilewind.Meta.Passport;

public sealed class PassportTabAchievementsController(
    PassportTabAchievementsView view, PassportModalController modal, QuestManager questManager)
    : PassportTabController(view, modal)
{
    protected override void Subscribe() => view.ClaimButtonClicked += OnClaimButtonClicked;

    protected override void Unsubscribe() => view.ClaimButtonClicked -= OnClaimButtonClicked;

    private void OnClaimButtonClicked(QuestObjectiveConfig objective)
    {
        PassportModalController.LogTapEvent();
        AudioProxy.PlaySound("ClaimOrRevealButtonTap");
        questManager.ClaimObjective(objective);
        view.RefreshRanksQuest();
    }
}
