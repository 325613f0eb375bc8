using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// Writes what was changed back into its file, in the manner in which the files are written. All else stays as it stands.
/// </summary>
public static partial class ContentWriter
{
    private const string Nothing = "{}";

    /// <summary>Writes a command into its line. A new one comes last.</summary>
    public static void Save(this Command command, ContentFolder content)
    {
        string file = content.PathOf("Configs/Commands.json"),
            written = $"    {Write(command)}";
        string[] lines = File.ReadAllText(file).Split('\n');
        int at = Array.FindIndex(lines, line => line.TrimStart().StartsWith($$"""{"id": "{{command.id}}",""", StringComparison.Ordinal));
        if (at >= 0)
            lines[at] = written + (lines[at].TrimEnd().EndsWith(',') ? "," : "");
        else
            lines[Array.FindLastIndex(lines, static line => line.StartsWith("    {", StringComparison.Ordinal))] += $",\n{written}";
        File.WriteAllText(file, string.Join('\n', lines));
    }

    /// <param name="height">The height as a factor; 1 is the default for characters without a value.</param>
    public static void SaveMarkHeight(string character, float height, ContentFolder content)
    {
        string file = content.PathOf(FighterBook.FileOf(character)),
            text = MarkHeight().Replace(File.ReadAllText(file), "");
        if (height != 1)
            text = Dyes().Replace(text, $"""  "markHeight": {Write(height)},{"\n"}$0""", 1);
        File.WriteAllText(file, text);
    }

    /// <summary>Writes a value as JSON; fields with their default value are left out.</summary>
    public static string Write(object value) =>
        value switch
        {
            string text => JsonSerializer.Serialize(text),
            bool truth => truth ? "true" : "false",
            float number => number.ToString("0.###", CultureInfo.InvariantCulture),
            Enum name => $"\"{name}\"",
            Vector2 place => $$"""{"x": {{Write(place.X)}}, "y": {{Write(place.Y)}}}""",
            IEnumerable list => $"[{string.Join(", ", list.Cast<object>().Select(Write))}]",
            _ => WriteFields(value),
        };

    private static string WriteFields(object value)
    {
        object plain = Activator.CreateInstance(value.GetType())!;
        List<string> fields = [];
        foreach (FieldInfo field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (field.GetValue(value) is not { } own || Equals(own, field.GetValue(plain)) && own is not CommandPlayScenario)
                continue;
            string written = Write(own);
            if (written != Nothing)
                fields.Add($"\"{field.Name}\": {written}");
        }
        return $"{{{string.Join(", ", fields)}}}";
    }

    [GeneratedRegex("""^ *"markHeight": [\d.]+,\n""", RegexOptions.Multiline)]
    private static partial Regex MarkHeight();

    [GeneratedRegex("""^ *"dyes":""", RegexOptions.Multiline)]
    private static partial Regex Dyes();
}
