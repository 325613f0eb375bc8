using Viruzurive.Common.Logging;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Clips;

/// <summary>
/// Plays the clips of its object. A clip's end reports itself, so that whoever waits for it needs no mark in the clip.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, int> values = new(StringComparer.Ordinal);
    private readonly HashSet<string> triggers = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Action<string>> operations = new(StringComparer.Ordinal);
    private readonly List<ClipLayer?> layers = [];

    /// <summary>The names of clips that have been checked already. Their faults are logged only once.</summary>
    private readonly HashSet<string> checkedClips = new(StringComparer.Ordinal);
    private ClipSet? set;
    private bool valuesChanged;

    /// <summary>Raised with the name of a state when its clip has been played to its end. Clips that loop never end.</summary>
    public event Action<string>? OnStateEnded;

    public float speed { get; set; } = 1;

    /// <summary>The clips that can be played, with their states. A new set begins in its first state, even while something plays.</summary>
    public ClipSet? clips
    {
        get => set;
        set
        {
            set = value;
            layers.Clear();
            checkedClips.Clear();
            valuesChanged = true;
            if (value is not null && isAwake)
                Play(value.firstState);
        }
    }

    public string state => layers is [{ } bottom, ..] ? bottom.Clip.name : "";
    public float stateLength => layers is [{ } bottom, ..] ? bottom.Clip.length : 0;
    public bool stateLoops => layers is [{ } bottom, ..] && bottom.Clip.loops;

    public float LengthOf(string clip) => set?.clips.GetValueOrDefault(clip)?.length ?? 0;

    /// <summary>What the clips should animate and can't, as "clip: path": a renamed child, or one that can't be faded.</summary>
    public IEnumerable<string> FindDeadPaths() =>
        set is null ? [] : set.clips.Values.SelectMany(clip => clip.FindDead(transform).Select(path => $"{clip.name}: {path}"));

    /// <param name="phase">Where in the clip the playing starts: 0 is its beginning, 1 its end.</param>
    public void Play(string clip, int layer = 0, float phase = 0)
    {
        if (!isActive)
            return;
        if (set?.clips.GetValueOrDefault(clip) is not { } found)
        {
            if (checkedClips.Add(clip))
                Log.Warning($"Animator.Play ~ no such clip [{this}, {clip}]");
            return;
        }
        if (checkedClips.Add(clip) && found.FindDead(transform) is { Length: > 0 } dead)
            Log.Error($"Animator.Play ~ the clip animates nothing [{this}, {clip}: {string.Join(", ", dead)}]");
        while (layers.Count <= layer)
            layers.Add(null);
        layers[layer]?.GiveWayTo(found);
        layers[layer] = new(this, found, phase);
        layers[layer]!.Show();
    }

    public void Set(string value, bool to) => Set(value, to ? 1 : 0);

    public void Set(string value, int to)
    {
        if (values.TryGetValue(value, out int now) && now == to)
            return;
        values[value] = to;
        valuesChanged = true;
    }

    public void Trigger(string trigger)
    {
        triggers.Add(trigger);
        valuesChanged = true;
    }

    /// <summary>Sets the handler for an operation that clips call by name. Names without a handler are ignored.</summary>
    public void Bind(string operation, Action<string> handler) => operations[operation] = handler;

    public void Bind(string operation, Action handler) => operations[operation] = _ => handler();

    /// <summary>Moves the clips on by this time at once, multiplied by their speed. Every mark that is passed is called.</summary>
    public void Advance(float seconds)
    {
        seconds *= speed;
        if (valuesChanged)
            FollowValues();
        for (int i = 0; i < layers.Count; i++)
        {
            if (layers[i] is not { Ended: false } layer)
                continue;
            layer.Advance(seconds);
            if (layer.Ended && Plays(layer))
                End(layer, i);
        }
    }

    internal bool Plays(ClipLayer layer) => !isDestroyed && layers.Contains(layer);

    internal void Call(string operation, string text) => operations.GetValueOrDefault(operation)?.Invoke(text);

    protected override void Enabled()
    {
        if (set is not null && layers.Count == 0)
            Play(set.firstState);
    }

    protected override void Frame() => Advance(world.time.delta);

    private void End(ClipLayer layer, int index)
    {
        OnStateEnded?.Invoke(layer.Clip.name);
        if (index != 0 || !Plays(layer))
            return;
        foreach (ClipPassage passage in set!.Passages)
            if (passage.Value is null && passage.From == layer.Clip.name)
            {
                Play(passage.To);
                return;
            }
    }

    private void FollowValues()
    {
        valuesChanged = false;
        if (set is null)
            return;
        foreach (ClipPassage passage in set.Passages)
        {
            if (passage.Value is null || passage.To == state || passage.From is not null && passage.From != state)
                continue;
            bool isMet = passage.IsSetTo is { } wanted
                ? values.TryGetValue(passage.Value, out int now) && now == wanted
                : triggers.Remove(passage.Value);
            if (!isMet)
                continue;
            Play(passage.To);
            valuesChanged = true; // the new state may lead on at once
            return;
        }
    }
}
