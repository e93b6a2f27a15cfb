using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Quests;

/// <summary>Quests, daily tasks, the login calendar and the passport.</summary>
internal sealed class QuestsFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new QuestManager());
        context.AddServiceToRegister(new PassportManager());
    }
}
