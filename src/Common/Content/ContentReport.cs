using Viruzurive.Common.Json;

namespace Viruzurive.Common.Content;

/// <summary>What the checks have found, and how much they have looked at.</summary>
public sealed class ContentReport(ContentFolder content)
{
    private readonly List<ContentFault> found = [];
    private readonly List<string> remarks = [];
    private readonly OrderedDictionary<string, int> checkedTotals = [];

    public ContentFolder Content => content;
    public IReadOnlyList<ContentFault> Faults => found;

    public string Summary =>
        checkedTotals.Count == 0 ? "nothing" : string.Join(", ", checkedTotals.Select(kind => $"{kind.Value} {kind.Key}"));

    /// <summary>Remarks that are worth knowing but aren't faults.</summary>
    public IReadOnlyList<string> Remarks => remarks;

    public void Remark(string sentence) => remarks.Add(sentence);

    public void Fault(string file, string path, string reason) => found.Add(new(file, path, reason));

    /// <summary>Reports a file that can't be read. It is reported only once, however many checks need it.</summary>
    public void Fault(ContentException broken)
    {
        string[] parts = broken.Message.Replace(content.Root, "", StringComparison.Ordinal).Split(": ", 2);
        ContentFault fault = new(parts[0].Replace('\\', '/').TrimStart('/'), "", parts[^1]);
        if (!found.Contains(fault))
            found.Add(fault);
    }

    /// <param name="kind">The kind of thing that was checked, in the plural: "texts".</param>
    public void Count(string kind, int amount) => checkedTotals[kind] = checkedTotals.GetValueOrDefault(kind) + amount;

    /// <summary>Reads a file of the content and tells all its faults, as far as it makes sense at all.</summary>
    public T? Read<T>(string file)
        where T : class => StrictJson.ReadFile<T>(content.PathOf(file), Fault);
}
