/*
 * Runs an authored click in a fixed order: close the promotion if asked, log the event if asked,
 * then pass the address to IUrlOpener. The close action arrives through PromotionComponent.Setup,
 * which also triggers the initialization that resolves the opener and wires the click.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>A button of a promotion that logs an analytics event, opens an address, or both.</summary>
public sealed class PromotionGenericButton : PromotionComponent
{
    [Authored]
    internal bool _closeOnInteraction;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal string _url = "";

    [Authored]
    internal bool _callAnalytics;

    [Authored]
    internal string _eventName = DauInteractions.Name;

    [Authored]
    internal (string Key, string Value)[] _eventParameters =
        [(GenericTaxonomyProperties.Category, ""), (GenericTaxonomyProperties.Family, ""), (GenericTaxonomyProperties.Item, "")];

    private IUrlOpener _urlOpener = null!;

    protected override void InitWithContextInternal(IContext context)
    {
        _urlOpener = context.Resolve<IUrlOpener>();
        // Trimmed once here, so blanks around an authored address don't reach the opener.
        _url = _url.Trim();
        _button.ReplaceOnClick(ButtonHandler);
    }

    private void ButtonHandler()
    {
        if (_closeOnInteraction)
            TriggerCloseCallback();

        if (_callAnalytics)
        {
            // Of two pairs with the same key the later one counts: Item=a followed by Item=b sends
            // b.
            Dictionary<string, object?> parameters = _eventParameters.ToLastWins(static pair => (pair.Key, (object?)pair.Value));
            Analytics.LogEvent(new GenericAnalyticsEvent(_eventName, parameters));
        }

        _urlOpener.OpenUrl(_url);
    }

    private sealed class GenericAnalyticsEvent : BaseEvent
    {
        /// <summary>
        /// The name is a parameter because each template can author its own event name.
        /// </summary>
        public GenericAnalyticsEvent(string name, Dictionary<string, object?> parameters) => Initialize(name, parameters);
    }
}
