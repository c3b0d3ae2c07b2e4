namespace Brenk;

/// <summary>Whether something holds for somebody. Only the one that counts the entrance changes anything.</summary>
public delegate bool PVPCondition(PVPEntity entity, PVPDatas datas);

/// <summary>Does something; true: he is busy with it, and what stands lower in his list waits.</summary>
public delegate bool PVPAction(PVPEntity entity, PVPDatas datas);
