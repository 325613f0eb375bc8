namespace Viruzurive.Core.Device;

public interface IUserGeoLocation
{
    /// <summary>The code of the player's country, in capitals. None until it was asked for.</summary>
    string? countryCode { get; }
}
