namespace Viruzurive.Core.Device;

public interface IUserGeoLocation
{
    /// <summary>In capitals. None until it was asked for.</summary>
    string? countryCode { get; }
}
