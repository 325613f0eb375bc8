/*
 * Obtains a session id from the server or confirms the stored one, then hands the session to the
 * request object so that further calls carry it. Validate picks the path: an empty id leads to
 * RequestNewSession, a stored one to CheckStoredSession, which also turns to RequestNewSession if
 * the server calls it expired.
 */
using System.Text.Json.Nodes;
using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Online;

public delegate void SessionValidationCompletedDelegate(bool success);

public interface IGameServerSession
{
    void Validate(SessionValidationCompletedDelegate completedCallback);

    /// <summary>Whether the server still knows the session from before.</summary>
    bool notNew { get; }
    string id { get; }
}

/// <summary>
/// The name under which the server knows this player. It is kept when the game ends, and is valid for as long as the server remembers it.
/// </summary>
public sealed class GameServerSession(IGameServerRequest request, IPreferences preferences) : ObjectUnderProfiler, IGameServerSession
{
    public const string SessionId = "LGSSID";
    private const int TimeoutSeconds = 60;

    public bool notNew { get; private set; }
    /// <summary>
    /// Read from the preferences at each use, so a newly stored id shows at once.
    /// </summary>
    public string id => preferences.GetText(SessionId);

    public void Validate(SessionValidationCompletedDelegate completedCallback)
    {
        if (id.Length == 0)
            RequestNewSession(completedCallback);
        else
            CheckStoredSession(completedCallback);
    }

    private void CheckStoredSession(SessionValidationCompletedDelegate completedCallback) =>
        request.Send(
            "check_session_expired",
            new JsonObject { ["session_id"] = id }.ToJsonString(),
            TimeoutSeconds,
            true,
            (success, responseJson) =>
            {
                // A failed call or unreadable answer keeps the stored id, so a later Validate
                // checks it again. An answer without "expired" is unreadable too, and isn't taken
                // as false.
                if (!success || !ServerAnswer.TryRead(responseJson, out Expiry? answer))
                    completedCallback(false);
                else if (answer.expired)
                    RequestNewSession(completedCallback);
                else
                {
                    // Set before the callback, because DoubleDisk decides by it whether the local
                    // copy may be used.
                    notNew = true;
                    request.ValidateSession(this);
                    completedCallback(true);
                }
            }
        );

    private void RequestNewSession(SessionValidationCompletedDelegate completedCallback)
    {
        notNew = false;
        request.Send("get_new_session_token", "", TimeoutSeconds, true, (success, responseJson) =>
        {
            // A missing, null or empty session_id counts as failure, and nothing is stored.
            if (!success || !ServerAnswer.TryRead(responseJson, out Token? answer) || answer.session_id is not { Length: > 0 } given)
            {
                completedCallback(false);
                return;
            }
            // Has to come before ValidateSession and the callback, as both may lead to id being
            // read.
            preferences.SetText(SessionId, given);
            request.ValidateSession(this);
            completedCallback(true);
        });
    }

    private sealed record Expiry(bool expired);

    private sealed record Token(string? session_id);
}
