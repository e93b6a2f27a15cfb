namespace Tilewind.LocalServer.Players;

/// <summary>The countries, names and avatars that computer players draw from.</summary>
public static class PlayerNames
{
    // Each row has as many women as men, in turn, so that the avatar can suit the name.
    private static readonly Dictionary<string, string[]> s_firstNames = ByCountry(
        ("US GB CA AU NZ", "Mia Jack Olivia Noah Grace Ethan Ruby Owen Chloe Sam Holly Ben Daisy Max Ellie Tom"),
        ("DE AT", "Lena Jonas Greta Felix Anke Lukas Heidi Paul Frieda Moritz"),
        ("FR BE", "Camille Hugo Manon Louis Margot Jules Elodie Remy Colette Luc"),
        ("ES MX AR CO", "Lucia Mateo Carmen Diego Paloma Pablo Elena Javier Rosa Nico"),
        ("BR PT", "Ana Tiago Beatriz Rafael Luana Pedro Marina Bruno Clara Caio"),
        ("IT", "Giulia Marco Chiara Luca Sofia Enzo Bianca Paolo"),
        ("SE NO NL", "Freja Lars Ingrid Nils Saskia Sven Maja Daan"),
        ("PL UA", "Kasia Marek Olena Taras Zofia Piotr Daria Ivan"),
        ("JP", "Yuki Haruto Sakura Ren Hana Sora Mei Kenji"),
        ("KR", "Minji Jiho Yuna Hyun Sumi Joon"),
        ("CN SG", "Lin Wei Mei Jun Ying Bao"),
        ("IN", "Priya Arjun Anika Rohan Meera Dev"),
        ("TR EG MA", "Leyla Omar Yasmin Emre Nadia Karim"),
        ("ZA KE NG", "Amara Thabo Zuri Kofi Naledi Sipho"));

    private static readonly string[] s_endings =
    [
        "Fox", "Reed", "Moon", "Lake", "Stone", "Wren", "Sails", "Breeze", "Pebble", "Clover", "Finch", "Tide", "Maple", "Sunny",
    ];

    private static readonly string[] s_womensAvatars =
    [
        "avatar_deduri", "avatar_zoza", "avatar_elie", "avatar_fauna", "avatar_haute", "avatar_lils", "avatar_pepper",
    ];

    private static readonly string[] s_mensAvatars =
        ["avatar_captain", "avatar_coach", "avatar_henry", "avatar_pepsi", "avatar_toad"];

    public static IReadOnlyList<string> Countries { get; } = [.. s_firstNames.Keys];

    /// <summary>A first name of the country, with an initial, a number or a word after it, as players choose them.</summary>
    internal static string Compose(string country, ulong nameRoll, ulong endingRoll)
    {
        string[] names = s_firstNames[country];
        string name = names[nameRoll % (ulong)names.Length];
        (ulong choice, ulong style) = Math.DivRem(endingRoll, 4);
        return style switch
        {
            0 => $"{name} {(char)('A' + (choice % 26))}.",
            1 => $"{name}{1 + (choice % 99)}",
            2 => $"{name} {s_endings[choice % (ulong)s_endings.Length]}",
            _ => s_endings[choice % (ulong)s_endings.Length] + name,
        };
    }

    /// <summary>One of the avatars that come with the game, which suits the first name of the same roll.</summary>
    internal static string ChooseAvatar(ulong nameRoll, ulong avatarRoll)
    {
        string[] avatars = nameRoll % 2 == 0 ? s_womensAvatars : s_mensAvatars;
        return avatars[avatarRoll % (ulong)avatars.Length];
    }

    private static Dictionary<string, string[]> ByCountry(params (string Countries, string Names)[] rows) => rows
        .SelectMany(static row => row.Countries.Split(' '), static (row, country) => (country, row.Names.Split(' ')))
        .ToDictionary();
}
