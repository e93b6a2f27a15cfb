using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Calendar;

/// <summary>Registers the service that tells other features of the dates on which something begins or ends.</summary>
internal sealed class CalendarFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister<ICalendar>(new CalendarWatcher());
}
