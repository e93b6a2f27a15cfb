/*
 * Finds the configuration row named after a moment of the level, rolls its chance and picks one of
 * its sounds, with the text at the same index. It plays nothing itself: text and sound go to the
 * award renderer, which raises the banner only for the two level-won moments. Before
 * InitializeByContext there is no configuration, and Play just returns an empty text id.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;

namespace Tilewind.Match3.Render.Awards;

/// <summary>Plays voice-overs at special moments of a level, each with its configured chance.</summary>
public sealed class Match3SpecialVoiceoversPlayer : IMatch3SpecialVoiceoversPlayer, IContextInitializable
{
    private IConfig? _config;
    private IAwardRenderer? _awardRenderer;

    public void InitializeByContext(IContext context)
    {
        _awardRenderer ??= context.Resolve<IAwardRenderer>();
        _config ??= context.Resolve<IConfig>();
    }

    public void Play(M3SpecialVoiceovers voiceover, bool skipText, out string textId)
    {
        textId = "";
        if (_config?.Get<Match3SpecialVoiceoversConfig>() is not { } rows
            || !rows.TryGetValue(voiceover.ToString(), out Match3SpecialVoiceoversConfig row))
            return;

        if (row.SoundIdsLength == 0)
        {
            QzvDebug.LogError(LogCat.Match3, $"Match3SpecialVoiceoversConfig {row.Uid} has no voiceovers");
            return;
        }

        // With a chance of 0.3, a roll of 0.2 goes on and one of 0.5 ends here with an empty text
        // id.
        if (ShowRandom.Next() > row.ChanceToPlay)
            return;

        int picked = ShowRandom.Between(0, row.SoundIdsLength);
        textId = picked < row.TextIdsLength ? row.TextIds(picked) ?? "" : "";
        if (textId.Length > 0 && !skipText)
        {
            bool isVictory = voiceover is M3SpecialVoiceovers.LevelWon or M3SpecialVoiceovers.LevelWonNearLoss;
            _awardRenderer?.RenderAward(textId, row.SoundIds(picked) ?? "", isVictory);
        }
    }
}
