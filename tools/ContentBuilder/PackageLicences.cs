/*
 * Gathers the legal notices for a set of package folders in one target folder. Write reads the
 * single nuspec file of each folder, adds its details to a growing text and copies the licence
 * files beside it. The text is saved only after the last folder, so a failure on the way leaves
 * copied files but no new NOTICES.txt.
 */
using System.Text;
using System.Xml.Linq;

namespace Tilewind.ContentBuilder;

/// <summary>Collects the licences of the NuGet packages that a published game ships.</summary>
public static class PackageLicences
{
    private static readonly string[] s_licenceFileNames = ["LICENSE", "LICENCE", "COPYING", "THIRD-PARTY-NOTICES"];

    /// <summary>
    /// Writes NOTICES.txt with each package's authors and licence, and copies the licence files that packages bring.
    /// </summary>
    public static void Write(string target, IEnumerable<string> packageFolders)
    {
        Directory.CreateDirectory(target);
        var notices =
            new StringBuilder("Tilewind ships these packages. The licences of fonts and pictures lie beside them in content.\n");
        // A folder that is listed twice appears once, and the ordinal order makes the result
        // independent of the caller's order.
        foreach (string folder in packageFolders.Distinct().Order(StringComparer.Ordinal))
        {
            // Single throws when a folder holds no nuspec file or more than one.
            XDocument description = XDocument.Load(Directory.GetFiles(folder, "*.nuspec").Single());
            string id = Read(description, "id")!;
            notices.Append($"\n{id} {Read(description, "version")}\n");
            notices.Append($"  {Read(description, "copyright") ?? "By " + Read(description, "authors")}\n");
            notices.Append(
                $"  Licence: {Read(description, "license") ?? Read(description, "licenseUrl") ?? "see the project"}\n");
            if (Read(description, "projectUrl") is { } project)
                notices.Append($"  Project: {project}\n");

            // The id in front keeps files of the same name apart, such as A.LICENSE and B.LICENSE.
            foreach (string file in Directory.GetFiles(folder).Where(IsLicence))
                File.Copy(file, Path.Combine(target, $"{id}.{Path.GetFileName(file)}"), overwrite: true);
        }

        File.WriteAllText(Path.Combine(target, "NOTICES.txt"), notices.ToString());
    }

    /// <summary>
    /// Compares local names, so the nuspec's XML namespace does not matter. Gives null only when
    /// the element is missing; an empty element gives an empty text, which stops the fallbacks in
    /// Write.
    /// </summary>
    private static string? Read(XDocument description, string element) =>
        description.Descendants().FirstOrDefault(found => found.Name.LocalName == element)?.Value;

    private static bool IsLicence(string file) =>
        s_licenceFileNames.Any(name => Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase));
}
