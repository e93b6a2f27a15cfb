using Tilewind.App.Startup;

namespace Tilewind.Meta.Quests;

/// <summary>Quests, daily tasks, the login calendar and the passport.</summary>
internal sealed class QuestsFeature : Feature;
