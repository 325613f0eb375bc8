/*
 * Wires a WindowStage, a preference store, texts and a service registry together, and plays
 * several services itself so that windows can be tested without a whole game. The constructor
 * registers all this as permanent; a test then runs loading operations with Load or LoadMetagame,
 * and goes on with Click and RunUntil, which move the frames. Calls that would reload the game or
 * change a volume only leave a number in a property for the test to read.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stores;
using Viruzurive.PlayerView.Profile.Languages;
using Viruzurive.PlayerView.Profile.Platform;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>The profile's windows as a player uses them, with the services that the start-up registers.</summary>
internal sealed class ProfileStage
    : IDisposable,
        IProgressIndicator,
        IGameStarter,
        ICoroutineStarter,
        IInterpreter,
        IAudioPlayer,
        IUrlOpener,
        IGameVersion
{
    private readonly PreferenceStore preferences;

    public ProfileStage(FreshFolder folder)
    {
        // The store comes first because the texts are built on it. The same instance is registered
        // as a service, so the texts and the windows share one set of preferences.
        preferences = new(folder["data"]);
        world.hooks.OnSave += () => preferences.Save();
        texts = new(ContentFolder.Find(), preferences);
        Permanent(preferences);
        Permanent(texts);
        // The operations find their progress indicator, game starter, coroutine starter, audio
        // player and the like in this object, so what they do shows in its properties.
        Permanent(this);
        Permanent(TimeProvider.System);
        Permanent(window.Stage.machine.screen);
        Permanent(new LocalizationTuner(texts));
        Permanent(new InstallationSettings());
        Permanent(new SavesFolder(folder["saves"], TimeProvider.System));
        services.Register(window.Manager.transform, SubsystemIdentity.UI_MANAGER, GameData.Permanent);
        services.Register(
            new AssetsProvider(new ResourcesAssetsLoader(false)),
            SubsystemIdentity.RESOURCES_ASSET_BUNDLE,
            GameData.Permanent
        );
    }

    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }
    public event Action<GameRegime> OnRegimeExited
    {
        add { }
        remove { }
    }
    public event Action OnGameReloaded
    {
        add { }
        remove { }
    }
    public event Action OnGameExit
    {
        add { }
        remove { }
    }

    public WindowStage window { get; } = new();
    public GameServicesProvider services { get; } = new();
    public TextSheets texts { get; }
    public float progress { get; set; }
    public int reloads { get; private set; }
    /// <summary>
    /// Both volumes start at 1, so a test can tell a muted channel, at 0, from one that was left
    /// alone.
    /// </summary>
    public float musicVolume { get; private set; } = 1;
    public float soundsVolume { get; private set; } = 1;
    public bool loop { private get; set; }
    public string current => "1.2";

    private World world => window.Stage.world;

    /// <summary>Runs a loading operation to its end.</summary>
    public void Load(ILoadingOperation operation)
    {
        bool ended = false;
        // A failed operation fails the test at once under its own type name. Otherwise the test
        // would only wait for an end that may not come.
        StartCoroutine(operation.PerformUntilFailed(() => Assert.Fail($"{operation.GetType().Name} failed.")), () => ended = true);
        RunUntil(() => ended);
    }

    /// <summary>Loads the part of the profile that the city needs, and opens the settings.</summary>
    public void LoadMetagame()
    {
        bool loaded = false;
        ProfileWindowsStarter starter = new(services, 1);
        starter.OnDataLoaded += success => Assert.True(success);
        StartCoroutine(starter.LoadData(), () => loaded = true);
        RunUntil(() => loaded);
        // With a factor of 1 the starter's parts add up to .1 + .2 + .2 + .2 + .1 + .1 + .1 = 1,
        // and the tolerance covers float rounding. A part that is added or weighted anew has to
        // keep this sum. Progress loaded on this stage beforehand would break the check too.
        Assert.Equal(1, progress, .001f);
        // The settings are only asked to show when the data is loaded. Waiting for the opened
        // state keeps a test from clicking into a window that is still on its way.
        RunUntil(() => window.Manager.topWidget is SettingsView { state: State.Opened });
    }

    /// <summary>Runs until the condition is met, and also waits for answers from other threads.</summary>
    public void RunUntil(Func<bool> met) => OtherThreads.WaitUntil(met, () => window.Run(.03f));

    /// <summary>
    /// Takes the key of a text, not its translation, so a click works in whatever language is set.
    /// The stage runs before the click so that a window can settle, and after it so that the effect
    /// is there when the test looks.
    /// </summary>
    public void Click(string key)
    {
        window.Run(.4f);
        window.Click(key);
        window.Run(.4f);
    }

    public void StartCoroutine(IEnumerator routine, Action? endCallback)
    {
        world.routines.Start(null, Run());

        IEnumerator Run()
        {
            // The inner routine is yielded as a whole, so the callback comes only after it has
            // ended. That is what lets Load and LoadMetagame use the callback as their sign of
            // completion.
            yield return routine;
            endCallback?.Invoke();
        }
    }

    /// <summary>
    /// A key without a text comes back as it is, so the result is never null.
    /// </summary>
    public string Translate(string key) => texts.Find(key) ?? key;

    public bool isLeaving => false;

    /// <summary>
    /// Only counts. Windows, services and texts stay as they are, so a test can go on inspecting
    /// them after a reload was asked for.
    /// </summary>
    public void ReloadGame(GameRegime startRegime) => reloads++;

    /// <summary>
    /// No page can be opened here, and OpenUrl refuses as well. This leads the settings to the
    /// message that the privacy test expects.
    /// </summary>
    public bool CanOpenUrl(string url) => false;

    public bool Less(string requiredVersion) => false;

    public void ChangeMusicVolume(float value) => musicVolume = value;

    public void ChangeSoundsVolume(float value) => soundsVolume = value;

    /// <summary>
    /// The enumerator is empty and ends at its first move, so a routine that waits for a sound goes
    /// on without delay.
    /// </summary>
    public IEnumerator PlaySoundAndWaitUntilFinished(string groupName) => Array.Empty<object>().GetEnumerator();

    public void Dispose()
    {
        // The window goes first because its world still holds the save hook from the constructor,
        // which writes to the preferences.
        window.Dispose();
        preferences.Dispose();
    }

    void IProgressIndicator.Show() { }

    void IProgressIndicator.Hide() { }

    public void LeaveGame() { }

    public bool OpenUrl(string url) => false;

    public void StartPlayList(string playlistName) { }

    public string? currentPlayList => null;

    public void EnterPlace(string? place) { }

    public void StopPlayList() { }

    public void FadeMusic(float seconds) { }

    public void AddToPlayList(string playlistName, AudioClip clip, bool loop, float pitch, float volume) { }

    public void RemoveFromPlayList(string playlistName, string clipName) { }

    public void PlaySound(string groupName) { }

    public void StopSound(string groupName, float fadeSeconds) { }

    private void Permanent<T>(T service)
        where T : class => services.Register(service, GameData.Permanent);
}
