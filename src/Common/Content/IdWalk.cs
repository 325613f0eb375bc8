using System.Collections;
using System.Globalization;
using System.Reflection;
using Viruzurive.Common.Json;

namespace Viruzurive.Common.Content;

/// <summary>Goes through all records that it is given and finds each id that leads nowhere.</summary>
public sealed class IdWalk(ContentReport report)
{
    private readonly Dictionary<Type, Member[]> members = [];
    private readonly HashSet<string> seenFiles = [];
    private readonly Dictionary<Type, HashSet<string>> lists = [];
    private readonly List<Mention> found = [];
    private string file = "", folder = "";
    private IReadOnlyCollection<string>? keys;

    /// <summary>Every place that names a record, unless its kind has no list yet.</summary>
    public IEnumerable<Mention> mentions => found.Where(mention => lists.ContainsKey(mention.kind));

    /// <param name="asset">Its file, below the content folder. What comes a second time counts once.</param>
    /// <param name="textKeys">Every text that the record names is among them. None when somebody else looks at its texts.</param>
    public void Add(string asset, object record, IReadOnlyCollection<string>? textKeys = null)
    {
        if (!seenFiles.Add(asset)) return;
        (file, folder, keys) = (asset, asset[..(asset.LastIndexOf('/') + 1)], textKeys);
        Visit(record, "", null);
    }

    /// <summary>For ids that aren't written in a record, such as the names of files.</summary>
    public void AddList<TKind>(IEnumerable<string> ids) where TKind : Kind
    {
        foreach (string id in ids) Enter(typeof(TKind), id);
    }

    /// <summary>Tells what is dead. An id whose kind has no list yet waits for it.</summary>
    public void Tell()
    {
        report.Count("ids in configurations", found.Count);
        foreach (Mention mention in found)
            if (lists.TryGetValue(mention.kind, out HashSet<string>? list) && !list.Contains(mention.id))
                report.Fault(mention.file, mention.path, $"there is no {NameOf(mention.kind)} '{mention.shownId}'{Spelling.Hint(mention.id, list)}.");
        string[] waiting =
        [
            .. found.Where(mention => !lists.ContainsKey(mention.kind)).GroupBy(mention => mention.kind)
                .Select(kind => $"{NameOf(kind.Key)} ({kind.Select(mention => mention.id).Distinct().Count()} ids)"),
        ];
        if (waiting.Length > 0) report.Remark($"Lists not built yet, {waiting.Length}: {string.Join(", ", waiting)}.");
    }

    private void Visit(object? value, string path, HoldsIdsAttribute? reader)
    {
        switch (value)
        {
            case null or Enum:
                break;
            case IId id:
                if (id.ToString() is { Length: > 0 } name) found.Add(new(id.kind, Whole(id.kind, name), name, file, path));
                break;
            case string or IFormattable when reader is not null:
                Read(TextOf(value), path, reader);
                break;
            case string text:
                if (keys is not null && NamesText(text) && !keys.Any(key => key.Contains(text, StringComparison.Ordinal)))
                    report.Fault(file, path, $"names the text '{text}', whose whole key its loader leaves out of ListTextKeys.");
                break;
            case IFormattable:
                break;
            case IDictionary table:
                foreach (DictionaryEntry entry in table)
                {
                    if (entry.Key is IId) Visit(entry.Key, Join(path, TextOf(entry.Key)), null);
                    Visit(entry.Value, Join(path, TextOf(entry.Key)), reader);
                }
                break;
            case IEnumerable list:
                int index = 0;
                foreach (object? element in list) Visit(element, $"{path}[{index++}]", reader);
                break;
            default:
                foreach (Member member in MembersOf(value.GetType()))
                {
                    object? held = member.Get(value);
                    if (member.own is { } own && held is not null) Enter(own.kind, TextOf(held));
                    Visit(held, Join(path, member.name), member.reader);
                }
                break;
        }
    }

    private void Read(string text, string path, HoldsIdsAttribute reader)
    {
        if (text.Length == 0) return;
        try
        {
            Visit(reader.Read(text), path, null);
        }
        catch (ContentException wrong)
        {
            report.Fault(file, path, wrong.Message);
        }
    }

    private void Enter(Type kind, string id)
    {
        for (Type? each = kind; each is not null && each != typeof(Kind) && each != typeof(Kind.OfFolder); each = each.BaseType)
        {
            if (!lists.TryGetValue(each, out HashSet<string>? list)) lists[each] = list = new(StringComparer.Ordinal);
            list.Add(Whole(each, id));
        }
    }

    private string Whole(Type kind, string id) => kind.IsSubclassOf(typeof(Kind.OfFolder)) && !id.Contains('/') ? folder + id : id;

    private static bool NamesText(string text) => text.StartsWith("ID_", StringComparison.Ordinal) || text.Contains("/ID_", StringComparison.Ordinal);
    private static string NameOf(Type kind) => kind.Name.ToLowerInvariant();
    private static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
    private static string Join(string path, string name) => path.Length == 0 ? name : $"{path}.{name}";

    private Member[] MembersOf(Type type)
    {
        if (members.TryGetValue(type, out Member[]? known)) return known;
        Dictionary<string, ParameterInfo> parameters = [];
        foreach (ParameterInfo parameter in type.GetConstructors().SelectMany(constructor => constructor.GetParameters())) parameters.TryAdd(parameter.Name!, parameter);
        // What can't be set is reckoned from the rest.
        IEnumerable<Member> found =
        [
            .. type.GetProperties().Where(property => property is { CanRead: true, CanWrite: true } && property.GetIndexParameters().Length == 0)
                .Select(property => new Member(property.Name, property.GetValue, Find<OwnIdAttribute>(property), Find<HoldsIdsAttribute>(property))),
            .. type.GetFields().Where(field => !field.IsStatic)
                .Select(field => new Member(field.Name, field.GetValue, Find<OwnIdAttribute>(field), Find<HoldsIdsAttribute>(field))),
        ];
        return members[type] = [.. found];

        T? Find<T>(MemberInfo member) where T : Attribute =>
            member.GetCustomAttribute<T>() ?? (parameters.TryGetValue(member.Name, out ParameterInfo? parameter) ? parameter.GetCustomAttribute<T>() : null);
    }

    private sealed record Member(string name, Func<object?, object?> Get, OwnIdAttribute? own, HoldsIdsAttribute? reader);

    /// <summary>A place that names a record.</summary>
    /// <param name="id">As it is looked up; <paramref name="shownId"/> as it is written.</param>
    public readonly record struct Mention(Type kind, string id, string shownId, string file, string path);
}
