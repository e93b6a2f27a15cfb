/*
 * Supplies the texts and pictures of the modal that introduces the daily tasks.
 * DailyTasksIntroModel refers to it by Name, and the title key is shared with the tasks modal.
 */
using Tilewind.Meta.DailyTasks.Views;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DailyTasks;

[DataAsset(Name)]
internal static class DailyTasksIntroConfig
{
    public const string Name = "GenericInfoModalConfig_DailyTasksIntro";

    public static GenericInfoModalConfig Build() => new()
    {
        TitleText = DailyTasksModalViewPresenter.DailyTasksDefaultModalTitleLocKey,
        DescriptionText = "DAILY_TASK_INTRO_DESCRIPTION",
        ButtonText = "GENERIC_MODAL_CONTINUE",
        ContentPrefab = InfoPictures.Of("daily-tasks", left: "coins", right: "chest"),
    };
}
