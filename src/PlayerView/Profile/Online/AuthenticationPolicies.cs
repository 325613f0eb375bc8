using Viruzurive.Common.Stores;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>The proof by which a server recognises the player.</summary>
public interface IAuthTokenProvider;

/// <param name="tokenProvider">The proof; none when the player couldn't be authenticated.</param>
public delegate void SystemUserProfileAuthenticatedDelegate<in T>(T? tokenProvider)
    where T : class, IAuthTokenProvider;

public interface IAuthenticationPolicy<out T>
    where T : class, IAuthTokenProvider
{
    void AuthenticateSystemUserProfile(bool relogin, SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback);
    string? authId { get; }
    string? previousSessionAuthId { get; }
}

internal static class AuthenticationPolicies
{
    /// <summary>The key that stores whether the player last signed in by his device rather than by an account.</summary>
    public const string AUTH_POLICY_KEY = "DAPU";
}

/// <summary>Recognises the player by his device: whoever has the device owns the profile.</summary>
public abstract class DeviceAuthenticationPolicy<T>(string deviceId) : ObjectUnderProfiler, IAuthenticationPolicy<T>
    where T : class, IAuthTokenProvider
{
    public string authId => deviceId;
    public string? previousSessionAuthId => null;

    public void AuthenticateSystemUserProfile(bool relogin, SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback) =>
        authenticatedCallback?.Invoke(CreateAuthTokenProvider(deviceId));

    protected abstract T CreateAuthTokenProvider(string deviceId);
}

/// <summary>The account that the phone's owner is signed in to.</summary>
public interface IPhoneAccount
{
    /// <param name="receivedCallback">The argument is a code with which the server can ask for the account.</param>
    void RequestServerSideAccess(Action<string> receivedCallback);
    void Authenticate(Action<bool> authenticatedCallback);
}

/// <summary>
/// Authenticates by the phone's account, or by the device if there is none. When this changes, the player is asked which profile he wants
/// to keep.
/// </summary>
public abstract class GooglePlayAuthenticationPolicy<T> : ObjectUnderProfiler, IAuthenticationPolicy<T>
    where T : class, IAuthTokenProvider
{
    private readonly IAuthenticationPolicy<T> defaultPolicy;
    private readonly IQuestionDialog questionDialog;
    private readonly IPhoneAccount account;
    private readonly IPreferences preferences;
    private readonly Action quit;
    private UsedPolicy currentAuthPolicy;

    protected GooglePlayAuthenticationPolicy(
        IAuthenticationPolicy<T> defaultPolicy,
        IQuestionDialog questionDialog,
        IPhoneAccount account,
        IPreferences preferences,
        Action quit
    )
    {
        this.defaultPolicy = defaultPolicy;
        this.questionDialog = questionDialog;
        this.account = account;
        this.preferences = preferences;
        this.quit = quit;
        account.RequestServerSideAccess(code => authId = code);
    }

    private enum UsedPolicy
    {
        None = 0,
        Default = 1,
        Google = 2,
    }

    public string? authId { get; private set; }
    public string? previousSessionAuthId { get; private set; }

    /// <summary>Whether the device was used last time; none before the first sign-in.</summary>
    private bool? UsedDevice =>
        preferences.Has(AuthenticationPolicies.AUTH_POLICY_KEY) ? preferences.GetBool(AuthenticationPolicies.AUTH_POLICY_KEY) : null;

    public void AuthenticateSystemUserProfile(bool relogin, SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback)
    {
        if (relogin && currentAuthPolicy == UsedPolicy.None && UsedDevice is { } usedDevice)
            currentAuthPolicy = usedDevice ? UsedPolicy.Default : UsedPolicy.Google;
        if (currentAuthPolicy == UsedPolicy.Default)
            defaultPolicy.AuthenticateSystemUserProfile(relogin, authenticatedCallback);
        else
            account.Authenticate(success =>
            {
                if (success)
                    LoginGameServer(authenticatedCallback);
                else if (currentAuthPolicy == UsedPolicy.None)
                    LoginDefault(authenticatedCallback);
                else
                    authenticatedCallback?.Invoke(null);
            });
    }

    protected abstract T CreateAuthTokenProvider(IPhoneAccount localUser, string? oldProfileAuthIdentifier);

    private void LoginDefault(SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback)
    {
        if (UsedDevice != false)
            DoDefaultLogin(authenticatedCallback);
        else
            questionDialog.ShowQuestionId("default/ID_CONNECT_TO_GP_FAILED", withDevice =>
            {
                if (withDevice)
                    DoDefaultLogin(authenticatedCallback);
                else
                    quit();
            });
    }

    private void DoDefaultLogin(SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback)
    {
        currentAuthPolicy = UsedPolicy.Default;
        preferences.SetBool(AuthenticationPolicies.AUTH_POLICY_KEY, true);
        defaultPolicy.AuthenticateSystemUserProfile(false, authenticatedCallback);
    }

    private void LoginGameServer(SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback)
    {
        if (UsedDevice != true)
            CompleteUserProfileAuthentication(false, authenticatedCallback);
        else
            questionDialog.ShowQuestionId("default/ID_GOOGLE_PLAY_SYNC_WITH_DEVICE_QUESTION", carriesOver =>
                CompleteUserProfileAuthentication(carriesOver, authenticatedCallback)
            );
    }

    private void CompleteUserProfileAuthentication(
        bool syncWithDefaultPolicyProfile,
        SystemUserProfileAuthenticatedDelegate<T>? authenticatedCallback
    )
    {
        currentAuthPolicy = UsedPolicy.Google;
        preferences.SetBool(AuthenticationPolicies.AUTH_POLICY_KEY, false);
        if (syncWithDefaultPolicyProfile)
            previousSessionAuthId = defaultPolicy.authId;
        authenticatedCallback?.Invoke(CreateAuthTokenProvider(account, previousSessionAuthId));
    }
}
