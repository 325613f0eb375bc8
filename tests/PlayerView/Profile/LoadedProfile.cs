/*
 * Loads a profile from a folder with the game's own loading operation and stands in for the
 * dialogs, the progress display and the translation it needs. The constructor registers the
 * permanent services and the factory and then starts the loading in the world's routines. Reload
 * repeats this after clearing the common services, while the preferences, the clock and this
 * object stay registered.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Loading;
using Viruzurive.PlayerView.Profile.Offline;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>A profile as the start-up loads it, in a folder of its own. The player answers its dialogs at once.</summary>
internal sealed class LoadedProfile : IDisposable, IProgressIndicator, IMessageDialog, IWaitDialog, IInterpreter
{
    /// <summary>
    /// Kept because it is registered as a common service, which Reload clears and has to register
    /// again.
    /// </summary>
    private readonly INetModeEntitiesFactory factory;

    public LoadedProfile(string folder, INetModeEntitiesFactory? factory = null)
    {
        preferences = new(folder);
        world.hooks.OnSave += () => preferences.Save();
        services.Register(preferences, GameData.Permanent);
        services.Register(TimeProvider.System, GameData.Permanent);
        services.Register(this, GameData.Permanent);
        this.factory = factory ?? new OfflineClientEntitiesFactory();
        services.Register(this.factory, GameData.Common);
        // Comes last, because the loading operation takes what it needs from the services
        // registered above.
        Load();
    }

    public event Action<ILoadingHeroInfo> OnBecameVisible
    {
        add { }
        remove { }
    }

    public World world { get; } = new();
    public PreferenceStore preferences { get; }
    public GameServicesProvider services { get; } = new();
    /// <summary>
    /// Fetched anew on each access, since Reload replaces the sections. The cast needs every one of
    /// them to be a UserDataStorage.
    /// </summary>
    public IReadOnlyList<UserDataStorage> storages => [.. services.Require<ILocalSaveChunk[]>().Cast<UserDataStorage>()];
    public List<string> messages { get; } = [];
    public float progress { get; set; }
    public bool isOpened { get; private set; }

    public T Get<T>(string name = "")
        where T : class => services.Require<T>(name);

    /// <summary>What the game does after the profile was cleared or replaced.</summary>
    public void Reload()
    {
        services.Clear(GameData.Common);
        services.Register(factory, GameData.Common);
        Load();
    }

    private void Load()
    {
        // Whatever the routine doesn't finish at once goes on as the world is stepped.
        world.routines.Start(null, new ProfileLoadingOperation(services, .5f).Perform());
    }

    public void ShowMessageId(string messageId, Action? closedCallback) => ShowMessage(messageId, closedCallback);

    public void ShowMessage(string message, Action? closedCallback)
    {
        messages.Add(message);
        // Closed as soon as it is noted, so that loading doesn't stop at a message.
        closedCallback?.Invoke();
    }

    public void Open() => isOpened = true;

    public void OpenWith(string descriptionId) => Open();

    public void Close() => isOpened = false;

    void IProgressIndicator.Show() { }

    void IProgressIndicator.Hide() { }

    /// <summary>
    /// Gives back the key itself, so texts can be compared without regard to a language.
    /// </summary>
    public string Translate(string key) => key;

    public void Dispose()
    {
        // The world goes first, because its OnSave handler still uses the preferences.
        world.Dispose();
        preferences.Dispose();
    }
}
