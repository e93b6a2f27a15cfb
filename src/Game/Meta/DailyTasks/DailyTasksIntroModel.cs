using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DailyTasks;

public sealed class DailyTasksIntroModel : GenericInfoModel
{
    public override string ConfigName => DailyTasksIntroConfig.Name;

    public override string Name => nameof(DailyTasksIntroModel);
}
