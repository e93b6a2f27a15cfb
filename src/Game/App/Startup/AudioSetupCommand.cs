/*
 * Creates one audio player from the preloaded mixers and installs it in all three roles of
 * AudioProxy, then configures it. The contexts for sounds, voice-over and music go through the
 * proxy, so SetInstances must run before them. The user's settings are refreshed last, when the
 * player and its contexts are in place.
 */
using Tilewind.App.Audio;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Services.Settings;

namespace Tilewind.App.Startup;

public sealed class AudioSetupCommand : CommandBase
{
    private static readonly string[] s_contexts =
        [GenericResKeys.GenericSoundsContext, GenericResKeys.GenericVoiceoverContext, GenericResKeys.GenericMusicContext];

    public override void Execute(IContext context)
    {
        var resources = context.Resolve<GenericResourceProvider>();
        StandardAudioPlayer player = StandardAudioPlayer.Create(resources.GetAllPreloaded<SoundMixer>(), new StandardLogger());
        AudioProxy.SetInstances(player, player, player);
        AudioPlayerConfigurator.Configure(player, context.Resolve<IConfig>());
        foreach (string name in s_contexts)
            AudioProxy.AddContext(resources.GetPreloaded<AudioContextSettings>(name));

        context.Resolve<UserSettings>().RefreshSettingApplication();
        CurrentStatus = CommandStatus.Success;
    }
}
