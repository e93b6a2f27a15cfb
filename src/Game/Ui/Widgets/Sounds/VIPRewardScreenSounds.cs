using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>The sounds that the clips of the VIP reward screen call for.</summary>
public sealed class VIPRewardScreenSounds : QzvComponent
{
    public void PlayVisitedSound() => AudioProxy.PlaySound("QuestVIPReward_Visited");

    public void PlayPinDropSound() => AudioProxy.PlaySound("QuestVIPReward_PinDrop");

    public void PlayBoxOpenSound() => AudioProxy.PlaySound("QuestVIPReward_BoxOpen");
}
