namespace Viruzurive.Player.Online;

public delegate void CityNameChangedDelegate(bool success);

public interface IChangeCityNameRequest
{
    /// <summary>Asks whether the city may be renamed. If it may, the caller has to store the new name itself.</summary>
    void Perform(string newCityName, CityNameChangedDelegate? responseCallback);
}
