namespace Viruzurive.Player.Online;

public delegate void CityNameChangedDelegate(bool success);

public interface IChangeCityNameRequest
{
    /// <summary>Asks to rename the city. The caller keeps the new name itself when it may.</summary>
    void Perform(string newCityName, CityNameChangedDelegate? responseCallback);
}
