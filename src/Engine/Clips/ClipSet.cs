namespace Viruzurive.Engine.Clips;

/// <summary>The states of an animator, each with its clip, and what leads from one to another.</summary>
public sealed class ClipSet
{
    private readonly Dictionary<string, Clip> states = new(StringComparer.Ordinal);
    private readonly List<ClipPassage> passages = [];

    /// <param name="first">The state in which an animator begins.</param>
    public ClipSet(Clip first, params Clip[] others)
    {
        firstState = first.name;
        foreach (Clip clip in (Clip[])[first, .. others])
            states.Add(clip.name, clip);
    }

    public string firstState { get; }
    public IReadOnlyDictionary<string, Clip> clips => states;

    internal IReadOnlyList<ClipPassage> Passages => passages;

    /// <summary>Leads to a state while the named value is set to this number. It does so from any state, unless one is given.</summary>
    public ClipSet When(string value, int isSetTo, string to, string? from = null) => Lead(new(from, value, isSetTo, Known(to)));

    public ClipSet When(string value, bool isSetTo, string to, string? from = null) => When(value, isSetTo ? 1 : 0, to, from);

    public ClipSet OnTrigger(string trigger, string to, string? from = null) => Lead(new(from, trigger, null, Known(to)));

    /// <summary>Leads on when the clip of a state has ended.</summary>
    public ClipSet After(string from, string to) => Lead(new(Known(from), null, null, Known(to)));

    private ClipSet Lead(ClipPassage passage)
    {
        passages.Add(passage);
        return this;
    }

    private string Known(string state) =>
        states.ContainsKey(state) ? state : throw new ArgumentException($"There is no state \"{state}\".");
}
