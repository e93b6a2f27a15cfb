using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Sounds;

/// <summary>The sounds that the clips of the blueprint reward screen call for.</summary>
public sealed class BlueprintRewardScreenSounds : QzvComponent
{
    public void PlayOutroSound() => AudioProxy.PlaySound("QuestBlueprintReward_Outro");
}
