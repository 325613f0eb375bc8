namespace Viruzurive.Player.Storage;

/// <summary>One section of the profile as it is loaded.</summary>
/// <param name="storageType">Derives from <see cref="UserDataStorage"/> and is made from the section's map and the disk.</param>
/// <param name="storageId">The name under which the disk keeps it.</param>
/// <param name="entityId">The name under which the storage is registered.</param>
public readonly record struct ProfileSection(Type storageType, string storageId, string entityId = "");
