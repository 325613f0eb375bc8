using Viruzurive.Player.City;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Quests.Tasks;

public interface ICityNameChangingProvider
{
    event Action OnCityNameChanged;

    bool isCityNameAlreadyChanged { get; }

    /// <summary>Listens from now on to this screen's model for a new name of the town: each main screen brings its own.</summary>
    void SetMetagameModel(IMetagameModel metagameModel);
}

public sealed class CityNameChangingProvider(IUserInfoStorage userInfoStorage) : ObjectUnderProfiler, ICityNameChangingProvider
{
    private IMetagameModel? metagameModel;

    public event Action? OnCityNameChanged;

    public bool isCityNameAlreadyChanged => userInfoStorage.cityName.Length > 0;

    public void SetMetagameModel(IMetagameModel metagameModel)
    {
        Forget();
        this.metagameModel = metagameModel;
        metagameModel.OnCityNameChanged += CityNameShown;
        metagameModel.OnReleased += Forget;
    }

    // While the name can still be changed, the player hasn't chosen one.
    private void CityNameShown(string name, bool allowChange)
    {
        if (allowChange)
            return;
        metagameModel!.OnCityNameChanged -= CityNameShown;
        OnCityNameChanged?.Invoke();
    }

    private void Forget()
    {
        if (metagameModel is null)
            return;
        metagameModel.OnCityNameChanged -= CityNameShown;
        metagameModel.OnReleased -= Forget;
        metagameModel = null;
    }
}
