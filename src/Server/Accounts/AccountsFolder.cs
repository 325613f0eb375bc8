using Viruzurive.Engine.Stores;

namespace Viruzurive.Server.Accounts;

/// <summary>
/// The profiles of a server's players, in a folder of their own. Every change is on the disk before it is reported to anybody.
/// </summary>
public sealed class AccountsFolder(string folder) : ObjectUnderProfiler, IReleasable, IDisposable
{
    private const string Devices = "devices",
        Networks = "social",
        Sessions = "sessions",
        Profiles = "profile_";

    private readonly PreferenceStore store = new(folder);

    /// <summary>Finds the profile of a device. A device that is new to the server gets a new profile.</summary>
    public string FindUser(string deviceId) => store.GetMap(Devices).TryGetValue(deviceId, out string? user) ? user : CreateUser(deviceId);

    /// <summary>Gives the device a new, empty profile. The one that it had is kept.</summary>
    public string CreateUser(string deviceId)
    {
        string user = Guid.NewGuid().ToString();
        Bind(deviceId, user);
        return user;
    }

    public void Bind(string deviceId, string user) => Change(() => store.SetInMap(Devices, deviceId, user));

    /// <summary>Whether a profile has been played, but belongs to no device and no social account any more.</summary>
    public bool IsFree(string user) =>
        store.GetMap(Sessions).ContainsKey(user)
        && !store.GetMap(Devices).Values.Contains(user)
        && !store.GetMap(Networks).Values.Contains(user);

    /// <returns>The account's profile; none when it has no profile here.</returns>
    public string? FindUserOf(string socialId) =>
        store.GetMap(Networks).TryGetValue(socialId, out string? user) && user.Length > 0 ? user : null;

    public string? FindSocialId(string user) => store.GetMap(Networks).FirstOrDefault(link => link.Value == user).Key;

    public void Link(string user, string socialId) =>
        Change(() =>
        {
            // An account has one profile, and a profile one account.
            if (FindSocialId(user) is { } old)
                store.SetInMap(Networks, old, "");
            store.SetInMap(Networks, socialId, user);
        });

    /// <summary>Begins a new session for a profile, which ends the session before.</summary>
    public string BeginSession(string user)
    {
        string session = Guid.NewGuid().ToString();
        Change(() => store.SetInMap(Sessions, user, session));
        return session;
    }

    public bool IsCurrent(string user, string session) => store.GetMap(Sessions).GetValueOrDefault(user) == session;

    public IReadOnlyDictionary<string, string> Read(string user, string section) => store.GetMap($"{Profiles}{user}/{section}");

    public void Write(string user, IReadOnlyDictionary<string, Dictionary<string, string>> sections) =>
        Change(() =>
        {
            foreach ((string section, Dictionary<string, string> values) in sections)
            foreach ((string key, string value) in values)
                store.SetInMap($"{Profiles}{user}/{section}", key, value);
        });

    public void Clear(string user, IEnumerable<string> sections) =>
        Change(() =>
        {
            foreach (string section in sections)
                store.Delete($"{Profiles}{user}/{section}");
        });

    public void Release() => Dispose();

    public void Dispose() => store.Dispose();

    private void Change(Action change)
    {
        change();
        if (!store.Save())
            throw new IOException("The accounts' folder takes nothing.");
    }
}
