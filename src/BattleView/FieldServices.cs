/*
 * Builds the managers for what one battle shows and plays, and makes them reachable from static
 * code. Start publishes an instance for the calling thread, the manager shortcuts on GameService
 * read it through Current, and Release withdraws it. On a thread with no started instance those
 * shortcuts throw; FastMove does not depend on one.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Device;

namespace Viruzurive.BattleView;

/// <summary>
/// The managers of all that is seen and heard on the field. They are reached through <see cref="GameService"/> like those of the rules.
/// </summary>
public class FieldServices(ResourceManager resourceManager, IAudioPlayer audioPlayer) : ObjectUnderProfiler
{
    /// <summary>
    /// Each thread has its own slot, so a battle started on one thread is invisible to code that
    /// runs on another.
    /// </summary>
    [ThreadStatic]
    private static FieldServices? current;

    public static FieldServices Current => current ?? throw new InvalidOperationException("No battle is shown on this thread.");

    public IAudioPlayer audioPlayer { get; } = audioPlayer;
    public ResourceManager resourceManager { get; } = resourceManager;
    /// <summary>
    /// Receives the lookup method itself, so particles ask for pictures by name through the same
    /// store that Release empties.
    /// </summary>
    public ParticleManager particleManager { get; } = new(resourceManager.resources, resourceManager.pictures.Get);
    public AnimatedEffectsManager animatedEffectsManager { get; } = new(resourceManager.resources);

    public IVoiceoversPlayer voiceoverManager { get; } =
        new VoiceoversPlayer(
            new VoiceoversTriggersRepository(resourceManager.resources),
            audioPlayer,
            new IntRandom(SharedRandomGenerator.self)
        );

    /// <summary>
    /// A second Start on the same thread replaces the earlier instance without releasing it.
    /// </summary>
    public void Start() => current = this;

    public virtual void Release()
    {
        resourceManager.pictures.Release();
        voiceoverManager.Release();
        // Clears the slot only if it still holds this instance: if A starts, then B, a late
        // release of A leaves B in place.
        if (current == this)
            current = null;
    }
}

/// <summary>Shortcuts to the field's managers among the battle's services.</summary>
public static class FieldServicesExtensions
{
    extension(GameService)
    {
        public static ResourceManager ResourceManager => FieldServices.Current.resourceManager;
        public static ParticleManager ParticleManager => FieldServices.Current.particleManager;
        public static AnimatedEffectsManager AnimatedEffectsManager => FieldServices.Current.animatedEffectsManager;
        public static IVoiceoversPlayer VoiceoverManager => FieldServices.Current.voiceoverManager;
        public static IAudioPlayer AudioPlayer => FieldServices.Current.audioPlayer;

        /// <summary>Whether walks are shown fast and without single steps.</summary>
        public static bool FastMove
        {
            get => GameService.GameControl.FastMove;
            set => GameService.GameControl.FastMove = value;
        }
    }
}
