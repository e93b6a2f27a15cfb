/*
 * Binds the explaining page to one event: the config name selects the prefab, and the content
 * component found on it is filled from the event.
 */
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>The page that explains the royale.</summary>
public sealed class RoyaleEventTutorialModel : GenericTutorialModel
{
    private readonly RoyaleEvent _royaleEvent;

    public RoyaleEventTutorialModel(RoyaleEvent royaleEvent) => (_royaleEvent, EventUid) = (royaleEvent, royaleEvent.Uid);

    public override string ConfigName => RoyaleEventTutorialConfig.Name;

    public override void OnSetupContent(SceneObject content) => content.Get<RoyaleEventTutorialContent>()?.Setup(_royaleEvent);
}
