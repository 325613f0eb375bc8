namespace Viruzurive.Core.Device;

public interface IUserGeoLocation
{
    /// <summary>The code of the player's country, in capitals. None until it was asked for.</summary>
    string? countryCode { get; }
}

/// <summary>The player's country as the look-up service sees it. Without a service, or an answer, the language stands for it.</summary>
/// <param name="host">The address of the look-up service; empty when there is none.</param>
public sealed class UserGeoLocation(string host, IWebRequest webRequest, ILocalizationTuner tuner) : ObjectUnderProfiler, IUserGeoLocation
{
    public const float TimeoutSeconds = 5;

    private const int CodeLength = 2;
    private const string Query = "/line?fields=countryCode";

    public string? countryCode { get; private set; }

    public void RequestUserLocation(Action? completedCallback)
    {
        if (host.Length == 0)
            Complete(null, completedCallback);
        else
            webRequest.Send($"http://{host}{Query}", (success, response) => Complete(success ? response : null, completedCallback));
    }

    private void Complete(string? answer, Action? completedCallback)
    {
        string? code = answer?.Trim();
        // A network that requires a login answers every request with a page of its own.
        if (code is not null && !(code.Length == CodeLength && code.All(char.IsAsciiLetter)))
        {
            Log.Warning("UserGeoLocation.RequestUserLocation ~ the answer is no country code");
            code = null;
        }
        countryCode = (code ?? tuner.currentLanguage).ToUpperInvariant();
        completedCallback?.Invoke();
    }
}
