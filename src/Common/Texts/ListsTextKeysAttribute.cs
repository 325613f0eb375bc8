namespace Viruzurive.Common.Texts;

/// <summary>
/// On a static method without parameters: the keys that the code around it puts together from an enumeration or an id. "./check" looks each
/// of them up. What belongs to a configuration's records is listed by its loader instead.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ListsTextKeysAttribute : Attribute;
