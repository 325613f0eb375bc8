using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Engine.Sound;

/// <summary>All that sounds, on one device.</summary>
public sealed class SoundSystem : IDisposable
{
    private const string AlwaysThere = "Common";

    private readonly IAudioDevice device;

    /// <param name="chance">
    /// The random generator that chooses variations. It must never be that of a battle, or a sound would change what happens there.
    /// </param>
    public SoundSystem(ContentFolder content, IAudioDevice device, RandomGenerator chance)
    {
        this.device = device;
        library = new(content);
        groups = new(library, device, mixer, chance);
        music = new(library, device, mixer.music);
        surroundings = new(library, device, groups, chance);
        groups.AddSet(AlwaysThere);
    }

    public SoundLibrary library { get; }
    public AudioMixer mixer { get; } = new();
    public SoundGroups groups { get; }
    public PlaylistController music { get; }
    public Surroundings surroundings { get; }

    public AudioSource CreateSource() => new(device, mixer.effects);

    /// <summary>Brings the sounds up to date; called once a frame.</summary>
    public void Update()
    {
        mixer.Update(device.now);
        device.Update();
        music.Update();
        surroundings.Update();
    }

    public void Dispose() => device.Dispose();
}
