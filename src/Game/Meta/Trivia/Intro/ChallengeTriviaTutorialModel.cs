using Tilewind.Meta.DiscoBalls;

namespace Tilewind.Meta.Trivia.Intro;

/// <summary>The page that explains the challenges.</summary>
public sealed class ChallengeTriviaTutorialModel(int totalWinsCount) : SdbTutorialModel(totalWinsCount)
{
    public override string ConfigName => ChallengeTriviaTutorialConfig.Name;
}
