/*
 * Walks records by reflection and collects both the ids that they define and the ids that they
 * mention. Add sets the current file, folder and text keys, which the recursive visit reads while
 * it descends. Mentions are compared with definitions only in Tell, so records may come in any
 * order, but all of them before it. Faults that need no other record, such as an id that stands
 * twice in a list, are reported during the visit itself.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Viruzurive.Common.Json;

namespace Viruzurive.Common.Content;

/// <summary>Goes through all records that it is given and finds each id that leads nowhere.</summary>
public sealed partial class IdWalk(ContentReport report)
{
    private readonly Dictionary<Type, Member[]> members = [];
    private readonly HashSet<string> seenFiles = [];
    /// <summary>
    /// The ids that exist, by kind. An id stands in the list of its own kind and in those of the
    /// kinds above it.
    /// </summary>
    private readonly Dictionary<Type, HashSet<string>> lists = [];
    private readonly List<Mention> found = [];
    /// <summary>
    /// The texts seen in each field without a mark, never empty ones. TellUnmarked guesses from
    /// them which fields hold ids.
    /// </summary>
    private readonly Dictionary<Member, HashSet<string>> plainTexts = [];
    /// <summary>
    /// These belong to the record that is being visited; Whole completes short ids with the folder,
    /// which keeps its closing slash.
    /// </summary>
    private string file = "",
        folder = "";
    private IReadOnlyCollection<string>? keys;
    private readonly HashSet<string> keyEndings = [];

    /// <summary>Every place that names a record.</summary>
    public IReadOnlyList<Mention> mentions => found;

    /// <param name="asset">The record's file, below the content folder. A file that is added twice counts once.</param>
    /// <param name="textKeys">The keys of all texts that the record may name. None when another check looks at its texts.</param>
    public void Add(string asset, object record, IReadOnlyCollection<string>? textKeys = null)
    {
        if (!seenFiles.Add(asset))
            return;
        (file, folder, keys) = (asset, asset[..(asset.LastIndexOf('/') + 1)], textKeys);
        keyEndings.Clear();
        // Cuts each key after its first slash: "a/ID_X" is kept as "ID_X", and a key without a
        // slash stays whole. The set spares most lookups the slow search through all keys.
        foreach (string key in keys ?? [])
            keyEndings.Add(key[(key.IndexOf('/') + 1)..]);
        Visit(record, "", null);
    }

    /// <summary>Adds ids that aren't written in a record, such as the names of files.</summary>
    public void AddList<TKind>(IEnumerable<string> ids)
        where TKind : Kind
    {
        foreach (string id in ids)
            Enter(typeof(TKind), id);
    }

    /// <summary>Tells all dead ids. Everything that others may name has to be added before.</summary>
    public void Tell()
    {
        report.Count("ids in configurations", found.Count);
        // A kind of which nothing was added gets an empty list, so its mentions are all dead.
        foreach (Mention mention in found)
            if (lists.GetValueOrDefault(mention.kind, []) is var list && !list.Contains(mention.id))
                report.Fault(
                    mention.file,
                    mention.path,
                    $"there is no {NameOf(mention.kind)} '{mention.shownId}'{Spelling.Hint(mention.id, list)}."
                );
        TellUnmarked();
    }

    // Reports fields that look like ids but have no mark: their dead ids would never be found.
    private void TellUnmarked()
    {
        // Several plain texts point to a kind when its list contains them all; the shortest such
        // list wins, because a wider kind also contains the ids of the narrower ones. For texts
        // that begin with a brace or bracket, one word that is a known id is enough. A single
        // plain text proves nothing and is passed over.
        string[] unmarked =
        [
            .. from field in plainTexts
            let kind = field.Value.Count > 1 && !field.Value.Any(HasParts)
                ? lists.Where(list => field.Value.All(list.Value.Contains)).OrderBy(list => list.Value.Count).FirstOrDefault().Key
                : lists
                    .FirstOrDefault(list =>
                        field.Value.Where(HasParts).Any(text => Word().Matches(text).Any(word => list.Value.Contains(word.Value)))
                    )
                    .Key
            where kind is not null
            select $"{field.Key.type.Name}.{field.Key.name} ({NameOf(kind)})",
        ];
        if (unmarked.Length > 0)
            report.Remark($"Fields that seem to hold ids, and lack the mark by which dead ones are found: {string.Join(", ", unmarked)}.");
    }

    /// <summary>
    /// The order of the cases matters: an enum is also formattable, and a text or a table is also
    /// enumerable, so the narrower case has to come first. The member is the field that holds the
    /// value; lists and tables hand it on, so that a mark on a list holds for each element.
    /// </summary>
    private void Visit(object? value, string path, Member? member)
    {
        switch (value)
        {
            case null or Enum:
                break;
            case IId id:
                if (id.ToString() is { Length: > 0 } name)
                    found.Add(new(id.kind, Whole(id.kind, name), name, file, path));
                break;
            // Numbers come here too: a marked field with 12 is read as the text "12".
            case string or IFormattable when member?.reader is { } reader:
                Read(TextOf(value), path, reader);
                break;
            case string text:
                if (member is { own: null } && text.Length > 0)
                    (plainTexts.TryGetValue(member, out HashSet<string>? texts) ? texts : plainTexts[member] = []).Add(text);
                // A text counts as known when it is the ending of a key or stands anywhere inside
                // one. Without keys this test is left out.
                if (
                    keys is not null
                    && NamesText(text)
                    && !keyEndings.Contains(text)
                    && !keys.Any(key => key.Contains(text, StringComparison.Ordinal))
                )
                    report.Fault(file, path, $"names the text '{text}', whose whole key its loader leaves out of ListTextKeys.");
                break;
            case IFormattable:
                break;
            case IDictionary table:
                foreach (DictionaryEntry entry in table)
                {
                    // Only keys that are typed as ids count as mentions; other keys just show up
                    // in the path.
                    if (entry.Key is IId)
                        Visit(entry.Key, Join(path, TextOf(entry.Key)), null);
                    Visit(entry.Value, Join(path, TextOf(entry.Key)), member);
                }
                break;
            case IEnumerable list:
                int index = 0;
                // Starts anew for each list, so the same id may stand in two different lists.
                HashSet<string> known = new(StringComparer.Ordinal);
                foreach (object? element in list)
                {
                    if (element is not null && OwnIdOf(element) is { } id && !known.Add(id))
                        report.Fault(file, $"{path}[{index}]", $"'{id}' stands there twice: one of the two is never found.");
                    Visit(element, $"{path}[{index++}]", member);
                }
                break;
            default:
                foreach (Member field in MembersOf(value.GetType()))
                {
                    object? held = field.Get(value);
                    // The field that defines the record's id is entered under the kind of its
                    // mark, whatever type the field has.
                    if (field.own is { } own && held is not null)
                        Enter(own.kind, TextOf(held));
                    Visit(held, Join(path, field.name), field);
                }
                break;
        }
    }

    /// <summary>
    /// Finds the id by which others, or the player's profile, name a record; null for a record that only mentions another's id.
    /// </summary>
    private string? OwnIdOf(object element) =>
        element is not (string or IFormattable or IId or IEnumerable)
        && Array.Find(MembersOf(element.GetType()), static member => member.own is not null || member is { name: "id", reader: null })
            is { } id
        && id.Get(element) is { } value and not IId
            ? TextOf(value)
            : null;

    /// <summary>
    /// Turns a marked text into ids or records and visits those in its place. They are visited
    /// without a member, so the mark isn't applied again to what it has returned. A text that makes
    /// no sense becomes a fault, and the walk goes on.
    /// </summary>
    private void Read(string text, string path, HoldsIdsAttribute reader)
    {
        if (text.Length == 0)
            return;
        try
        {
            Visit(reader.Read(text), path, null);
        }
        catch (ContentException wrong)
        {
            report.Fault(file, path, wrong.Message);
        }
    }

    /// <summary>
    /// Climbs from the kind to its bases: a CurrencyName is also entered as Currency, Product and
    /// Gift, so a reward that names any Gift finds it. A CurrencyId isn't among its bases, so a
    /// mention of that kind doesn't.
    /// </summary>
    private void Enter(Type kind, string id)
    {
        for (Type? each = kind; each is not null && each != typeof(Kind) && each != typeof(Kind.OfFolder); each = each.BaseType)
        {
            if (!lists.TryGetValue(each, out HashSet<string>? list))
                lists[each] = list = new(StringComparer.Ordinal);
            list.Add(Whole(each, id));
        }
    }

    /// <summary>
    /// Has to be applied to definitions and mentions alike, or the two would never match. In
    /// "a/b/c.json" the id "3" becomes "a/b/3"; an id with a slash is taken as whole.
    /// </summary>
    private string Whole(Type kind, string id) => kind.IsSubclassOf(typeof(Kind.OfFolder)) && !id.Contains('/') ? folder + id : id;

    private static bool HasParts(string text) => text[0] is '{' or '[';

    private static bool NamesText(string text) =>
        text.StartsWith("ID_", StringComparison.Ordinal) || text.Contains("/ID_", StringComparison.Ordinal);

    private static string NameOf(Type kind) => kind.Name.ToLowerInvariant();

    /// <summary>
    /// The invariant culture gives a number the same text on every machine, so it matches the id in
    /// the lists.
    /// </summary>
    private static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string Join(string path, string name) => path.Length == 0 ? name : $"{path}.{name}";

    /// <summary>
    /// Reflection is slow, so each type is examined once and its members are kept.
    /// </summary>
    private Member[] MembersOf(Type type)
    {
        if (members.TryGetValue(type, out Member[]? known))
            return known;
        // A mark on a positional record's parameter stays on the parameter unless it is aimed at
        // the property. Find therefore looks at the member first, then at the constructor
        // parameter of exactly the same name.
        Dictionary<string, ParameterInfo> parameters = [];
        foreach (ParameterInfo parameter in type.GetConstructors().SelectMany(constructor => constructor.GetParameters()))
            parameters.TryAdd(parameter.Name!, parameter);
        // Properties without a setter are computed from the others, so they are left out.
        IEnumerable<Member> found =
        [
            .. type.GetProperties()
                .Where(property => property is { CanRead: true, CanWrite: true } && property.GetIndexParameters().Length == 0)
                .Select(property => new Member(
                    type,
                    property.Name,
                    property.GetValue,
                    Find<OwnIdAttribute>(property),
                    Find<HoldsIdsAttribute>(property)
                )),
            .. type.GetFields()
                .Where(field => !field.IsStatic)
                .Select(field => new Member(type, field.Name, field.GetValue, Find<OwnIdAttribute>(field), Find<HoldsIdsAttribute>(field))),
        ];
        return members[type] = [.. found];

        T? Find<T>(MemberInfo member)
            where T : Attribute =>
            member.GetCustomAttribute<T>()
            ?? (parameters.TryGetValue(member.Name, out ParameterInfo? parameter) ? parameter.GetCustomAttribute<T>() : null);
    }

    /// <summary>
    /// Splits a structured text into candidates: "[a:3]" gives "a" and "3". An id with a hyphen or
    /// slash falls apart and isn't recognised.
    /// </summary>
    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    private sealed record Member(Type type, string name, Func<object?, object?> Get, OwnIdAttribute? own, HoldsIdsAttribute? reader);

    /// <summary>A place that names a record.</summary>
    /// <param name="id">The id as it is looked up; <paramref name="shownId"/> is the id as it is written.</param>
    public readonly record struct Mention(Type kind, string id, string shownId, string file, string path);
}
