using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>Plays a sound when a clip or a button calls <see cref="PlayTriggeredSound"/>.</summary>
public sealed class PlaySoundOnTrigger : QzvComponent
{
    [Authored]
    internal string _soundId = "";

    [Authored]
    internal bool _enabled = true;

    /// <summary>If set, the sound plays only while this object is active.</summary>
    [Authored]
    internal SceneObject? _relevantObject;

    public void PlayTriggeredSound()
    {
        if (_enabled && _soundId.Length > 0 && _relevantObject.OrNull() is null or { ActiveInHierarchy: true })
            AudioProxy.PlaySound(_soundId);
    }
}
