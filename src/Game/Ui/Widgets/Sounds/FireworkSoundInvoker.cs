using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>Lets a clip play a firework sound, optionally only a few times each time the object is shown.</summary>
public sealed class FireworkSoundInvoker : QzvComponent
{
    [Authored]
    internal string _specialSound = "Firework";

    [Authored]
    internal bool _mute;

    /// <summary>Counts only while <see cref="_unlimited"/> is off.</summary>
    [Authored]
    internal int _maxNumberOfRepeats;

    [Authored]
    internal bool _unlimited = true;

    private int _playCount;

    public void PlayFireworkSound()
    {
        if (_mute || (!_unlimited && _playCount >= _maxNumberOfRepeats))
            return;

        _playCount++;
        AudioProxy.PlaySound(_specialSound);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _playCount = 0;
    }
}
