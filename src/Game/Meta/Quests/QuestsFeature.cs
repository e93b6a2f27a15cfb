/*
 * Registers one QuestManager both as itself and as IQuestObjectiveStates, so users of either share
 * the same quest state.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Services.Notifiers;

namespace Tilewind.Meta.Quests;

internal sealed class QuestsFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        var quests = new QuestManager();
        context.AddServiceToRegister(quests);
        context.AddServiceToRegister<IQuestObjectiveStates>(quests);
    }
}
