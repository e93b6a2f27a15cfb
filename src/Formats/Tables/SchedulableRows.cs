namespace FBConfig;

public partial struct GameEventConfig : ISchedulableConfig;

public partial struct RaceGameEventConfig : ISchedulableConfig;

public partial struct RoyaleGameEventConfig : ISchedulableConfig;

public partial struct TeamEventConfig : ISchedulableConfig;

public partial struct ThemeConfig : ISchedulableConfig;
