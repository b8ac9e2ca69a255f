/// <summary>Whom or what a skill is for.</summary>
public interface ISkillTargetFinder
{
    bool IsTargetFound();
    bool InputFind(float p1, float p2, float p3, float p4);

    /// <summary>Searches and remembers. All callers give an empty option.</summary>
    bool AutoFind(string option);

    /// <summary>Each frame of a cast: false ends it.</summary>
    bool CheckCurTarget();

    /// <summary>Remembers nothing: for cards and AIs that only want to know.</summary>
    bool ExistAnyTarget();

    /// <summary>While nobody is there: why, in the few words that a dark card has room for.</summary>
    string WhyNobody();

    Unit? GetUnit();
    int GetMultiUnitCount();
    Unit? GetMultiUnit(int index);
    Vector3 GetPoint();
    Bounds GetArea();
    Vector4 GetSpecialTargetData();
}
