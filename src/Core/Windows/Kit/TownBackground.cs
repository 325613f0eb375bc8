using Viruzurive.Core.Pictures;

namespace Viruzurive.Core.Windows.Kit;

public static class TownBackground
{
    /// <summary>The picture of the town, over the whole screen and behind all else.</summary>
    public static void AddTown(this Transform parent)
    {
        SceneObject town = parent.AddPlace("Town", 1280, 720).sceneObject;
        town.Add<Image>();
        town.Add<LentPicture>().Show("Metagame/Sprites/MainMenu/town");
        town.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });
        town.transform.SetAsFirstSibling();
    }
}
