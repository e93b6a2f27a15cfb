/*
 * Fills a single AssistParams through its private setters, which a nested class may use, in
 * chained calls that each return the builder.
 */
using FBConfig;

namespace Tilewind.Match3.Assist;

public sealed partial class AssistParams
{
    /// <summary>Puts parameters together.</summary>
    public sealed class Builder
    {
        private readonly AssistParams _result = new();

        public Builder SetWinLossValue(float winValue, float lossValue)
        {
            _result.WinValue = winValue;
            _result.LossValue = lossValue;
            return this;
        }

        public Builder SetPlayerSkillModifiers(float aimToWinModifier, float aimToLoseModifier)
        {
            _result.AimToWinSkillModifier = aimToWinModifier;
            _result.AimToLoseSkillModifier = aimToLoseModifier;
            return this;
        }

        public Builder SetAssisSystemConfig(AssistSystemConfig config)
        {
            _result.AssistSystemConfig = config;
            return this;
        }

        /// <summary>
        /// Hands out the same instance on every call, so setting values afterwards still changes
        /// what the caller holds.
        /// </summary>
        public AssistParams GetResult() => _result;
    }
}
