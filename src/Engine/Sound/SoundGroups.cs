using System.Collections;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Sound;

/// <summary>Plays effects by name. A name can be played while a set that has it is added.</summary>
public sealed class SoundGroups(SoundLibrary library, IAudioDevice device, AudioMixer mixer, RandomGenerator chance)
{
    /// <summary>Even a sudden end takes a moment, or it clicks.</summary>
    public const float ShortestFade = .02f;

    private const float FollowSeconds = 1.2f;
    private const float EachSofter = .75f;
    private const float Softest = .3f;

    private readonly AudioChannel master = new(mixer.effects);
    private readonly Dictionary<string, (double Last, float Share)> families = new(StringComparer.Ordinal);
    private readonly Dictionary<string, (SoundGroup Group, int Sets)> groups = new(StringComparer.Ordinal);
    private readonly HashSet<string> missed = new(StringComparer.Ordinal);

    internal AudioChannel channel => master;

    public float masterVolume
    {
        get => master.volume;
        set => master.volume = value;
    }

    /// <returns>False when there is no such set.</returns>
    public bool AddSet(string set)
    {
        if (library.FindSet(set) is not { } names)
            return false;
        foreach (string name in names)
            groups[name] = groups.TryGetValue(name, out (SoundGroup Group, int Sets) known)
                ? (known.Group, known.Sets + 1)
                : (Make(name), 1);
        return true;
    }

    /// <summary>Removes a set. Sounds that are playing go on to their end.</summary>
    public void RemoveSet(string set)
    {
        foreach (string name in library.FindSet(set) ?? [])
        {
            if (!groups.TryGetValue(name, out (SoundGroup Group, int Sets) known))
                continue;
            if (known.Sets == 1)
                groups.Remove(name);
            else
                groups[name] = (known.Group, known.Sets - 1);
        }
    }

    public void Play(string name) => Start(name);

    public IEnumerator PlayAndWaitUntilFinished(string name)
    {
        IVoice? voice = Start(name);
        while (voice is { ended: false })
            yield return null;
    }

    public void StopAll(string name, float fadeSeconds = ShortestFade)
    {
        if (groups.TryGetValue(name, out (SoundGroup Group, int Sets) known))
            known.Group.StopAll(fadeSeconds);
    }

    private IVoice? Start(string name)
    {
        if (groups.TryGetValue(name, out (SoundGroup Group, int Sets) known))
            return Start(known.Group);
        if (missed.Add(name))
            Log.Warning($"SoundGroups.Play ~ no added set has the sound '{name}'");
        return null;
    }

    private IVoice Start(SoundGroup group)
    {
        if (group.source.hushes > 0)
            mixer.Hush(group.source.hushes);
        return group.Play(group.source.family is { } family ? FindShare(family) : 1);
    }

    /// <summary>How loud the next sound of a family is: the first at full level, each that follows it soon is softer.</summary>
    private float FindShare(string family)
    {
        (double last, float share) = families.GetValueOrDefault(family, (double.NegativeInfinity, 1));
        share = device.now - last < FollowSeconds ? MathF.Max(Softest, share * EachSofter) : 1;
        families[family] = (device.now, share);
        return share;
    }

    private SoundGroup Make(string name)
    {
        SoundGroupSource source = library.table.groups[name];
        return new(source, [.. source.clips.Select(library.GetEffect)], device, master, chance);
    }
}
