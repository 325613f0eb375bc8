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

    private readonly AudioChannel master = new(mixer.effects);
    private readonly Dictionary<string, double> families = new(StringComparer.Ordinal);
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

    private IVoice? Start(SoundGroup group)
    {
        if (group.source.family is { } family && IsFollower(family))
            return null;
        if (group.source.hushes > 0)
            mixer.Hush(group.source.hushes);
        return group.Play();
    }

    /// <summary>Whether another of the family was played just before, heard or not.</summary>
    private bool IsFollower(string family)
    {
        double last = families.GetValueOrDefault(family, double.NegativeInfinity);
        families[family] = device.now;
        return device.now - last < FollowSeconds;
    }

    private SoundGroup Make(string name)
    {
        SoundGroupSource source = library.table.groups[name];
        return new(source, [.. source.clips.Select(library.GetEffect)], device, master, chance);
    }
}
