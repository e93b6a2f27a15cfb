using FBConfig;

namespace Tilewind.Config.Resolvers;

/// <summary>The files that the game reads at its start and that the server can replace at any time.</summary>
public static class StartupConfigs
{
    private static readonly ProcessValue<IReadOnlyList<IConfigResolver>> s_allResolvers =
        ProcessValue<IReadOnlyList<IConfigResolver>>.MadeBy(static () =>
        [
            new FlatBufferGroupedConfigResolver(),
            new FlatBufferConfigResolver<BundleIndexConfigDict, BundleIndexConfig, BundleIndexConfigT>(),
            new FlatBufferConfigResolver<SpriteToAtlasConfigDict, SpriteToAtlasConfig, SpriteToAtlasConfigT>(),
            new FlatBufferConfigResolver<BundleInfoConfigDict, BundleInfoConfig, BundleInfoConfigT>(),
            new FlatBufferConfigResolver<ProgressionLevelConfigDict, ProgressionLevelConfig, ProgressionLevelConfigT>(),
            new FlatBufferConfigResolver<Match3AwardsConfigDict, Match3AwardsConfig, Match3AwardsConfigT>(),
            new FlatBufferGreedyConfigResolver<CollectionSetConfigDict, CollectionSetConfig, CollectionSetConfigT>(),
        ]);

    /// <summary>One resolver for each file. They live as long as the process.</summary>
    public static IReadOnlyList<IConfigResolver> AllResolvers => s_allResolvers.Value;
}
