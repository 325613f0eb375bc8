using Viruzurive.Common.Content;

namespace Viruzurive.Metagame.Warmode.Fog;

/// <summary>Where a chapter's map burns open, and when.</summary>
public sealed record HolesParametersConfig(HoleSettings[] holes);

/// <param name="name">The name of the hole's object.</param>
/// <param name="connectedProvincesIds">The provinces that the player has to own before the hole burns open.</param>
/// <param name="rotation">The hole's rotation, in degrees.</param>
/// <param name="unlockedProvincesIds">The provinces that can be reached once the hole is open.</param>
public sealed record HoleSettings(
    int id,
    string name,
    string prefabPath,
    [IdOf<Kind.Province>] int[] connectedProvincesIds,
    Vector2 position,
    float rotation,
    Vector2 scale,
    int renderingOrder,
    [IdOf<Kind.Province>] int[] unlockedProvincesIds
);

/// <summary>The holes of a chapter's map, found by their index in the list.</summary>
public interface IHolesConfig
{
    int holesTotal { get; }
    int GetHoleId(int index);
    string GetHoleName(int index);
    string GetHolePrefabPath(int index);
    IEnumerable<int> GetHoleConnectedProvincesIds(int index);
    Vector2 GetHolePosition(int index);
    float GetHoleRotation(int index);
    Vector2 GetHoleScale(int index);
    int GetRenderingOrder(int index);
    IEnumerable<int> GetHoleUnlockedProvincesIds(int index);
}

public sealed class HolesConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HolesParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HolesParametersConfig parameters) => new HolesConfig(parameters.holes);

    public sealed class HolesConfig : BaseConfig, IHolesConfig
    {
        private readonly HoleSettings[] holes;

        public HolesConfig(HoleSettings[] holes)
            : base(remoteConfigLoader: null)
        {
            this.holes = [.. holes];
            for (int i = 0; i < holes.Length; i++)
            {
                if (holes[i].unlockedProvincesIds.Length == 0)
                    throw new ContentException($"holes[{i}].unlockedProvincesIds is empty: it opens nothing.");
                if (Array.FindIndex(holes, hole => hole.id == holes[i].id) < i)
                    throw new ContentException($"holes[{i}].id is {holes[i].id}, as that of another one.");
            }
        }

        public int holesTotal => holes.Length;

        public int GetHoleId(int index) => holes[index].id;

        public string GetHoleName(int index) => holes[index].name;

        public string GetHolePrefabPath(int index) => holes[index].prefabPath;

        public IEnumerable<int> GetHoleConnectedProvincesIds(int index) => holes[index].connectedProvincesIds;

        public Vector2 GetHolePosition(int index) => holes[index].position;

        public float GetHoleRotation(int index) => holes[index].rotation;

        public Vector2 GetHoleScale(int index) => holes[index].scale;

        public int GetRenderingOrder(int index) => holes[index].renderingOrder;

        public IEnumerable<int> GetHoleUnlockedProvincesIds(int index) => holes[index].unlockedProvincesIds;
    }
}
