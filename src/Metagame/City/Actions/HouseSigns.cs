using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Screen;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>
/// Keeps the signs of a house close over the roof that it has now: a monument that begins as a pair of boots ends as high as its
/// neighbours.
/// </summary>
public sealed class HouseSigns : Component
{
    private const float Gap = .5f;

    // the purse lies above this height, and would hide the sign of a high house
    private const float Highest = CityBuilderCamera.DEFAULT_UNITS_SIZE * .69f;

    public Transform place { get; private set; } = null!;

    protected override void Created()
    {
        place = new SceneObject("Signs", transform).transform;
        HousePicture picture = Get<CityBuildingView>().AddComponent<HousePicture>();
        Listen(() => picture.OnShown += Follow, () => picture.OnShown -= Follow);
        Follow();

        void Follow() => place.position = new(picture.cover.Middle.X, Math.Min(picture.cover.Top + Gap, Highest), 0);
    }
}
