namespace Brenk;

/// <summary>Marks an id of the tables so that a designer's tool can show its row.</summary>
public abstract class ConfigAttribute : Attribute
{
    public abstract IConfigItem? GetObject(int id);
}

public sealed class SkillConfigAttribute : ConfigAttribute
{
    public override IConfigItem? GetObject(int id) => ConfigMgr.GetSkillConfig().GetItem(id);
}

public sealed class BuffConfigAtttribute : ConfigAttribute
{
    public override IConfigItem? GetObject(int id) => ConfigMgr.GetBuffConfig().GetItem(id);
}

/// <summary>Marks a whole skill.</summary>
public sealed class SkillObjectAttribute : Attribute;
