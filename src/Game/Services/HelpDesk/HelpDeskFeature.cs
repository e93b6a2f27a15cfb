using Tilewind.App.Startup;

namespace Tilewind.Services.HelpDesk;

/// <summary>The help centre and the conversation with support.</summary>
internal sealed class HelpDeskFeature : Feature;
